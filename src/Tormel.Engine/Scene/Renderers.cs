using System.Numerics;
using Tormel.Engine.Maths;

namespace Tormel.Engine.Scene;

/// <summary>What a surface is made of; the shader's look of each stands in `content/models/materials.json`.</summary>
public enum Finish
{
    Vinyl,
    Wood,
    Glass,
    Metal,
    Jelly,
    Felt,
    Glow,
    Neon,
    Paint,
}

/// <summary>
/// Draws a model at its node. Models are made by name from data (`content/models/`); all renderers of the same
/// model go to the graphics card in one call.
/// </summary>
public sealed class ModelRenderer : Behaviour
{
    public string Model { get; set; } = "block";
    public Color Color { get; set; } = Color.White;
    public Finish Finish { get; set; }

    /// <summary>Shows the arrow along the node's forward axis.</summary>
    public bool HasArrow { get; set; }
    public Color ArrowColor { get; set; } = Color.Hex(0xFFFBF2);

    /// <summary>
    /// Makes the colour lighter, up to 1 for white, or darker, down to -1 for black. The arrow gets darker only: on a light
    /// block it must stay white.
    /// </summary>
    public float Light { get; set; }

    /// <summary>Its colour in that light.</summary>
    public Color LitColor => Lit(Color, Light);
    public Color LitArrowColor => Lit(ArrowColor, Math.Min(Light, 0));

    /// <summary>Mixed over the surface; its alpha is the strength. Used for flashes.</summary>
    public Color Flash { get; set; } = Color.Clear;
    public float Alpha { get; set; } = 1;

    /// <summary>
    /// Stands in the pile: it darkens its neighbours, and light and mist are laid around it. False for what only flies
    /// by.
    /// </summary>
    public bool IsInPile { get; set; } = true;

    /// <summary>
    /// Height up to which it has its colours, with the finish <see cref="Finish.Paint"/>; the rest is white clay. Null
    /// when it is painted to the top.
    /// </summary>
    public float? PaintedTo { get; set; }

    /// <summary>Size in cells along the node's own axes, for models that stretch (blocks of two cells).</summary>
    public Vector3 Size { get; set; } = Vector3.One;

    static Color Lit(Color color, float light) =>
        light == 0
            ? color
            : Color.Lerp(color, light > 0 ? Color.White : Color.Black, Math.Abs(light));

    protected override void OnEnable() => Node.Tree!.Models.Add(this);

    protected override void OnDisable() => Node.Tree!.Models.Remove(this);
}

/// <summary>White ribbons behind a moving node, from transparent at the tail to strongest at the node.</summary>
public sealed class TrailRenderer : Behaviour
{
    public Color Color { get; set; } = Color.White;
    public float Length { get; set; } = 3;
    public float Width { get; set; } = 0.1f;
    public int Ribbons { get; set; } = 4;
    public Vector3 Direction { get; set; } = Vector3.UnitZ;
    public float Alpha { get; set; } = 1;

    protected override void OnEnable() => Node.Tree!.Trails.Add(this);

    protected override void OnDisable() => Node.Tree!.Trails.Remove(this);
}
