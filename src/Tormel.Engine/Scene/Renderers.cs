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

    /// <summary>Shines like metal and mirrors little, so that it stays yellow.</summary>
    Gold,

    /// <summary>Clear shells: what is inside is seen through them.</summary>
    Ice,
    Slime,

    /// <summary>Its own light, without any shade.</summary>
    Flame,

    /// <summary>For what stands in a hole of the pile and would be lost in the dark.</summary>
    Bright,
}

public enum ArrowStyle
{
    /// <summary>The block leaves when it is tapped.</summary>
    Full,

    /// <summary>Only its outline: the block waits.</summary>
    Hollow,

    /// <summary>A round badge with a tip towards the way out, for a block that carries something.</summary>
    Badge,
}

/// <summary>What stands on every side of a model, upright for the player however the pile is turned.</summary>
/// <param name="Name">A text of a few letters, "icon:lock" for an icon in one colour, or "sticker:chick" for a picture with a white rim.</param>
/// <param name="Size">In cells.</param>
public sealed record SurfaceSign(string Name, Color Color, float Size = 0.62f);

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

    public ArrowStyle ArrowStyle { get; set; }

    /// <summary>The arrow's tip is seen from the front, too: as a disc.</summary>
    public bool HasFrontDot { get; set; } = true;
    public Color ArrowColor { get; set; } = Color.Hex(0xFFFBF2);
    public SurfaceSign? Sign { get; set; }

    /// <summary>Nothing but the sign is seen: a picture that stands in the air.</summary>
    public bool IsCard { get; set; }

    /// <summary>Width of a painted rim along all edges, in the arrow's colour.</summary>
    public float Rim { get; set; }

    /// <summary>Share of the body that is filled with another colour, from the side that is at the bottom now.</summary>
    public float Fill { get; set; }
    public Color FillColor { get; set; } = Color.White;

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

    /// <summary>Waits within the pile and stands in no cell yet: light and mist are laid around it too.</summary>
    public bool WaitsInPile { get; set; }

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

    /// <summary>From one side to the other; with these, the ribbons lie side by side.</summary>
    public Color[]? Colors { get; set; }
    public float Length { get; set; } = 3;
    public float Width { get; set; } = 0.1f;
    public int Ribbons { get; set; } = 4;
    public Vector3 Direction { get; set; } = Vector3.UnitZ;
    public float Alpha { get; set; } = 1;

    protected override void OnEnable() => Node.Tree!.Trails.Add(this);

    protected override void OnDisable() => Node.Tree!.Trails.Remove(this);
}
