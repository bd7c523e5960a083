namespace Tormel.Game.Blocks.Lighting;

/// <summary>What the game makes of the light that each sky brings. White and 1 leave it as it is.</summary>
[Config("Lighting", IsPreset = true)]
public interface ILightingConfig
{
    /// <summary>The strong light from one side.</summary>
    bool UseDirectionalLight { get; }

    /// <summary>Tints the soft light from everywhere.</summary>
    Color AmbientColor { get; }

    /// <summary>Distant blocks fade a little.</summary>
    bool Fog { get; }

    /// <summary>Tints what they fade towards.</summary>
    Color FogColor { get; }

    /// <summary>How strongly they fade.</summary>
    float Density { get; }

    /// <summary>Where that begins, from the near side of the pile (-1) to the far one (1).</summary>
    float FogStart { get; }

    /// <summary>Where it is complete.</summary>
    float FogEnd { get; }

    /// <summary>How clearly metal and glass mirror the sky.</summary>
    float ReflectionIntensity { get; }
}
