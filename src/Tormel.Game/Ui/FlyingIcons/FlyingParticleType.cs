namespace Tormel.Game.Ui.FlyingIcons;

/// <summary>A kind of flying icon. Features add their own by name.</summary>
public sealed record FlyingParticleType(string Name)
{
    public static readonly FlyingParticleType Currency = new("Currency");
    public static readonly FlyingParticleType Experience = new("Experience");

    public override string ToString() => Name;
}
