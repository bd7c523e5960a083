/*
 * Paints the emblem in two stages. Paint first has a hidden game host photograph the pile and the
 * single block as sprites, then lays these on a square canvas with the ribbons between them. Build
 * makes the little scenes that are photographed, and PaperView.Project turns places in the block
 * grid into places on the canvas. The display is borrowed from the caller, who also has to dispose
 * the picture that Paint returns.
 */
using System.Numerics;
using SkiaSharp;
using Tormel.Desktop.Window;
using Tormel.Engine;
using Tormel.Engine.Interface.Drawing;
using Tormel.Engine.Interface.Pictures;
using Tormel.Engine.Maths;
using Tormel.Engine.Scene;
using Tormel.Engine.Storage;
using Tormel.Game.Blocks.Looks;

namespace Tormel.Gallery;

/// <summary>
/// Makes the game's emblem out of real blocks: a small pile, and one block that flies out of it with its ribbons. The
/// splash, the main menu and the window's icon show it.
/// </summary>
sealed class FacePainter(Display display)
{
    const int Pixels = 1024;
    /// <summary>
    /// The canvas spans this many units each way, so one unit is 1024 / 4 = 256 pixels.
    /// </summary>
    const float Cells = 4f;

    /// <summary>How far the block has flown.</summary>
    const float Flight = 1.15f;

    /// <summary>
    /// The cell that the block has left. It is missing from the pile below, so a gap shows where
    /// the block came from.
    /// </summary>
    static readonly Vector3 flying = new(1, 1, 0);

    // The corner behind it stays empty: nobody sees it.
    static readonly (Vector3 Cell, Vector3 Way, uint Color)[] pile =
    [
        (new(0, 0, 0), -Vector3.UnitX, 0xFF5550),
        (new(1, 0, 0), Vector3.UnitX, 0xFFA41B),
        (new(0, 1, 0), -Vector3.UnitZ, 0x12B886),
        (new(0, 1, 1), Vector3.UnitZ, 0xF2549B),
        (new(1, 0, 1), Vector3.UnitX, 0xFFA41B),
        (new(1, 1, 1), -Vector3.UnitY, 0x7B57F5),
    ];

    public SKImage Paint()
    {
        using var host = new Host(
            new HostSettings { Store = new MemoryStore(), ContentFolder = Stage.Content.Folder }
        );
        host.Screen.Resize(64, 64);
        var book = host.Interface.Sprites;
        book.Photograph("pile", static () => Build(pile));
        book.Photograph("block", static () => Build((default, Vector3.UnitY, 0x1C93FF)));
        // Both sprites are asked for before a frame is drawn, and that frame is thrown away. Only
        // the lookups after it are used, and they count on the pictures being there.
        book.Find("pile");
        book.Find("block");
        display.Photograph(host).Dispose();

        using var paper = SKSurface.Create(new SKImageInfo(Pixels, Pixels));
        var canvas = paper.Canvas;
        canvas.Scale(Pixels / Cells);
        canvas.Translate(Cells / 2, Cells / 2);
        // The picture's centre lies 0.47 units above the pile's middle, which puts the pile about
        // 120 pixels below the centre and leaves room for the flying block.
        var middle = PaperView.Project(new(0.5f, 0.5f, 0.5f)) + new Vector2(0, -0.47f);
        canvas.Translate(-middle.X, -middle.Y);
        Draw(canvas, book.Find("pile")!, PaperView.Project(new(0.5f, 0.5f, 0.5f)), PileSize);
        var end = PaperView.Project(flying + new Vector3(0, Flight, 0));
        // Painted after the pile and before the block, so the ribbons cover the pile and the block
        // hides their upper ends.
        DrawRibbons(canvas, PaperView.Project(flying - Vector3.UnitY * 0.4f), end);
        Draw(canvas, book.Find("block")!, end, PaperView.BlockSize);
        return paper.Snapshot();
    }

    /// <summary>Two cells along each axis are twice as large as one.</summary>
    static float PileSize => PaperView.BlockSize * 2;

    static void Draw(SKCanvas canvas, Sprite picture, Vector2 at, float size) =>
        picture.Draw(canvas, Shapes.Box(at.X - size / 2, at.Y - size / 2, size, size), Color.White);

    static void DrawRibbons(SKCanvas canvas, Vector2 from, Vector2 to)
    {
        foreach (
            var (x, length) in (ReadOnlySpan<(float, float)>)
                [(-0.42f, 0.8f), (-0.14f, 1), (0.16f, 0.9f), (0.44f, 0.7f)]
        )
        {
            // A length of 1 reaches 0.35 units below the start of the flight; 0.7 covers seven
            // tenths of the way and then the same 0.35.
            var foot = to.Y + (from.Y - to.Y) * length + 0.35f;
            var box = new SKRect(to.X + x - 0.05f, to.Y, to.X + x + 0.05f, foot);
            canvas.FillBox(box, 0.05f, Color.White.WithAlpha(0.95f), Color.White.WithAlpha(0));
        }
    }

    /// <summary>
    /// Cells are the centres of blocks, so cells 0 and 1 along each axis have their middle at 0.5,
    /// where Paint places the pile.
    /// </summary>
    static SceneTree Build(params ReadOnlySpan<(Vector3 Cell, Vector3 Way, uint Color)> blocks)
    {
        var scene = new SceneTree(static error => Log.Error($"{error}"));
        foreach (var (cell, way, color) in blocks)
        {
            var node = scene.Create("block");
            node.LocalPosition = cell;
            node.LocalRotation = Rotations.Look(way);
            node.Add(new ModelRenderer { Color = Color.Hex(color), HasArrow = true });
        }
        return scene;
    }
}
