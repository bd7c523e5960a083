namespace Tormel.Game.App.Lighting;

/// <summary>Light and mist around the pile, as long as the skin doesn't bring its own.</summary>
[Config("Lighting", IsPreset = true)]
public interface ILightingConfig
{
    /// <summary>The sun shines.</summary>
    bool UseDirectionalLight { get; }

    /// <summary>Light from everywhere.</summary>
    Color AmbientColor { get; }
    bool Fog { get; }
    Color FogColor { get; }
    FogMode FogMode { get; }

    /// <summary>How thick the mist is, where it has no end.</summary>
    float Density { get; }

    /// <summary>Cells from the camera to the first mist.</summary>
    float FogStart { get; }

    /// <summary>Cells to where nothing is seen.</summary>
    float FogEnd { get; }

    /// <summary>How much the blocks shine, from 0 to 1.</summary>
    float ReflectionIntensity { get; }
}
