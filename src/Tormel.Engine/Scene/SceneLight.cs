using Tormel.Engine.Maths;

namespace Tormel.Engine.Scene;

/// <summary>What a game makes of the light and the haze that its sky brings.</summary>
public sealed record SceneLight
{
    /// <summary>The strong light from one side that throws shadows.</summary>
    public bool IsDirectional { get; init; } = true;

    /// <summary>Multiplied with the soft light from everywhere.</summary>
    public Color Ambient { get; init; } = Color.White;

    /// <summary>Multiplied with the colour that distant things fade towards.</summary>
    public Color FogColor { get; init; } = Color.White;

    /// <summary>How much stronger they fade than the sky wants it; 0 = not at all.</summary>
    public float FogDensity { get; init; } = 1;

    /// <summary>Where the haze begins and ends, from the near side of the pile (-1) to the far one (1).</summary>
    public float FogStart { get; init; } = -1;
    public float FogEnd { get; init; } = 1;

    /// <summary>How clearly metal and glass mirror the sky.</summary>
    public float Reflections { get; init; } = 1;
}
