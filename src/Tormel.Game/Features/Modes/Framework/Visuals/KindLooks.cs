namespace Tormel.Game.Features.Modes.Framework.Visuals;

/// <summary>Where a colour counts, its blocks have a body of their own as well: nobody has to tell them by hue alone.</summary>
static class KindLooks
{
    static readonly (Color Color, string Model)[] kinds =
    [
        (Color.Hex(0xFF5550), "block-ball"),
        (Color.Hex(0x1C93FF), "block-cut"),
        (Color.Hex(0x12B886), "block-barrel"),
        (Color.Hex(0xFFA41B), "block-crate"),
        (Color.Hex(0x7B57F5), "block-nut"),
        (Color.Hex(0xF2549B), "block-pixel"),
    ];

    public static string ModelFor(Color color) =>
        kinds.MinBy(kind => Distance(kind.Color, color)).Model;

    /// <summary>The name of a picture of such a block.</summary>
    public static string PictureOf(Color color)
    {
        var name = "kind " + ModelFor(color);
        Host.Current.Interface.Sprites.Photograph(name, () => Build(color));
        return name;
    }

    static SceneTree Build(Color color)
    {
        var scene = new SceneTree(static error => Log.Error($"{error}"));
        scene.Create("block").Add(new ModelRenderer { Model = ModelFor(color), Color = color });
        return scene;
    }

    static float Distance(Color a, Color b) =>
        Vector3.DistanceSquared(new(a.R, a.G, a.B), new(b.R, b.G, b.B));
}
