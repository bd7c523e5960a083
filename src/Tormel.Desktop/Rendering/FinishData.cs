namespace Tormel.Desktop.Rendering;

/// <summary>How the shader shows a surface, as written in `content/models/materials.json`.</summary>
public sealed record FinishData
{
    /// <summary>Size (larger is smaller) and strength of a sharp highlight.</summary>
    public float Gloss { get; init; } = 70;
    public float GlossStrength { get; init; } = 0.42f;

    /// <summary>The same for a wide, soft highlight.</summary>
    public float Sheen { get; init; } = 14;
    public float SheenStrength { get; init; } = 0.05f;

    /// <summary>Light around the outline.</summary>
    public float Rim { get; init; } = 0.16f;

    /// <summary>Share of the surface that mirrors the sky.</summary>
    public float Mirror { get; init; }

    /// <summary>Light that comes through from behind.</summary>
    public float Through { get; init; }

    /// <summary>Light of its own.</summary>
    public float Glow { get; init; }

    /// <summary>Strength of wood grain, of fine fibres and of bubbles.</summary>
    public float Grain { get; init; }
    public float Fuzz { get; init; }
    public float Bubbles { get; init; }
    public float Opacity { get; init; } = 1;
}
