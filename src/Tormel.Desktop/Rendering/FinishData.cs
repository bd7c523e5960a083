namespace Tormel.Desktop.Rendering;

/// <summary>How the shader shows a surface, as written in `content/models/materials.json`.</summary>
public sealed record FinishData
{
    /// <summary>Size (larger is smaller) and strength of a sharp highlight.</summary>
    public float Gloss { get; set; } = 70;
    public float GlossStrength { get; set; } = 0.42f;

    /// <summary>The same for a wide, soft highlight.</summary>
    public float Sheen { get; set; } = 14;
    public float SheenStrength { get; set; } = 0.05f;

    /// <summary>Light around the outline.</summary>
    public float Rim { get; set; } = 0.16f;

    /// <summary>Share of the surface that mirrors the sky.</summary>
    public float Mirror { get; set; }

    /// <summary>Light that comes through from behind.</summary>
    public float Through { get; set; }

    /// <summary>Light of its own.</summary>
    public float Glow { get; set; }

    /// <summary>Strength of wood grain, of fine fibres and of bubbles.</summary>
    public float Grain { get; set; }
    public float Fuzz { get; set; }
    public float Bubbles { get; set; }
    public float Opacity { get; set; } = 1;

    /// <summary>1 for lamps along the edges of a dark body.</summary>
    public float Tubes { get; set; }

    /// <summary>Share of shadow and contact shade that it is spared.</summary>
    public float Open { get; set; }

    /// <summary>How solid glints and the outline of a translucent surface stay.</summary>
    public float Shell { get; set; }

    /// <summary>1 for what is filled with paint from below.</summary>
    public float Paint { get; set; }

    /// <summary>Apart from fibres it only shines: it needs none of the costly parts of the shader.</summary>
    public bool IsPlain =>
        this is { Mirror: 0, Through: 0, Grain: 0, Bubbles: 0, Opacity: 1, Tubes: 0, Shell: 0 };
}
