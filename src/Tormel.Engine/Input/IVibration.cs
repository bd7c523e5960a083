namespace Tormel.Engine.Input;

/// <summary>Lets the player's hands feel something, if what they hold can shake.</summary>
public interface IVibration
{
    /// <param name="strength">From 0 to 1.</param>
    void Shake(double seconds, float strength);
}

public sealed class NoVibration : IVibration
{
    public void Shake(double seconds, float strength) { }
}
