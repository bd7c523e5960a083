namespace Tormel.Game.Base.Ui.FlyingIcons;

/// <summary>A kind of flying icon. Features add their own, named after the icon that flies.</summary>
public sealed record FlyingParticleType(string Name)
{
    public static readonly FlyingParticleType Currency = new("Currency");
    public static readonly FlyingParticleType Experience = new("Experience");
    public static readonly FlyingParticleType Paintball = new("Paintball");

    public string Icon =>
        Name switch
        {
            "Currency" => "coin",
            "Experience" => "star",
            "Paintball" => "paint/ball",
            _ => Name,
        };

    /// <summary>Heard when one arrives.</summary>
    public Sound Landing => this == Currency ? Sound.Coin : Sound.None;

    public override string ToString() => Name;
}
