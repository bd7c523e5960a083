namespace Tormel.Engine.Input;

/// <summary>Lets the player's hands feel something, if what they hold can shake.</summary>
public interface IVibration
{
    /// <summary>There is something that can shake now.</summary>
    bool IsConnected { get; }

    /// <param name="strength">From 0 to 1.</param>
    void Shake(double seconds, float strength);
}

public sealed class NoVibration : IVibration
{
    public bool IsConnected => false;

    public void Shake(double seconds, float strength) { }
}
