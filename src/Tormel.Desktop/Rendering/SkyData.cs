using System.Numerics;
using Tormel.Engine.Maths;
using Tormel.Engine.Scene;

namespace Tormel.Desktop.Rendering;

/// <summary>A sky with the light it gives, as written in `content/themes/skies/`.</summary>
public sealed record SkyData
{
    /// <summary>Four colours from the top of the window to its foot.</summary>
    public required Color[] Gradient { get; set; }

    /// <summary>Strength of the bright spot behind the pile.</summary>
    public float Glow { get; set; } = 0.55f;
    public float Clouds { get; set; } = 1;
    public float Cubes { get; set; } = 0.42f;

    /// <summary>Of the soft cubes that float in it, in turn.</summary>
    public Color[] CubeColors { get; set; } =
    [
        Color.Hex(0xFF8FB0),
        Color.Hex(0x8F7BFF),
        Color.Hex(0xFFC04D),
        Color.Hex(0x3FD0A8),
        Color.Hex(0xFF8FB0),
        Color.Hex(0x55B2FF),
    ];

    /// <summary>1 makes balls of them.</summary>
    public float CubeRoundness { get; set; } = 0.4f;
    public float Stars { get; set; }

    /// <summary>Light that comes from one side, from above and from below.</summary>
    public Vector3 Key { get; set; } = new(0.86f, 0.76f, 0.62f);
    public Vector3 Above { get; set; } = new(0.62f, 0.72f, 0.95f);
    public Vector3 Below { get; set; } = new(0.50f, 0.30f, 0.42f);

    /// <summary>What distant blocks fade towards, and how far they do.</summary>
    public Vector3 Haze { get; set; } = new(0.60f, 0.70f, 0.98f);
    public float HazeStrength { get; set; } = 0.17f;

    /// <summary>Where it begins and ends, from the near side of the pile (-1) to the far one (1).</summary>
    public float HazeStart { get; set; } = -1;
    public float HazeEnd { get; set; } = 1;

    /// <summary>The same light as a game wants it.</summary>
    public SkyData In(SceneLight light) =>
        this with
        {
            Key = light.IsDirectional ? Key : Vector3.Zero,
            Above = Above * Rgb(light.Ambient),
            Below = Below * Rgb(light.Ambient),
            Haze = Haze * Rgb(light.FogColor),
            HazeStrength = HazeStrength * light.FogDensity,
            HazeStart = light.FogStart,
            HazeEnd = light.FogEnd,
        };

    static Vector3 Rgb(Color color) => new(color.R, color.G, color.B);
}
