using System.Numerics;
using SkiaSharp;
using Tormel.Engine.Assets;
using Tormel.Engine.Interface;
using Tormel.Engine.Interface.Layouts;
using Tormel.Engine.Interface.Pictures;
using Tormel.Engine.Maths;
using Tormel.Engine.Scene;
using Xunit;
using EngineLog = Tormel.Engine.Log;

namespace Tormel.Tests.Engine.Interface;

/// <summary>What is broken in the interface is missing there; everything around it is as it should be.</summary>
public class BrokenElementTests : InterfaceFixture
{
    static readonly Color green = Color.Hex(0x00FF00);

    [Theory]
    [InlineData("draw")]
    [InlineData("measure")]
    [InlineData("resized")]
    public void An_element_that_throws_costs_itself_alone_and_is_told_once(string where)
    {
        var row = new Row(Root) { Name = "prizes" };
        var broken = new Broken(where, row) { MinSize = new(100) };
        var neighbour = new Patch(row, green);
        for (var frame = 0; frame < 3; frame++)
        {
            broken.MinSize += Vector2.One;
            broken.Redraw();
            Host.Step();
            Draw();
        }

        Assert.Equal(green, ColorAt(neighbour.ScreenRect.Center));
        Assert.Equal(
            $"The element test > prizes > broken (Broken) fails: {where}",
            Assert.Single(Errors).Message
        );
    }

    [Theory]
    [InlineData("icons/coin.svg", "", "line 0 can't be read as SVG.")]
    [InlineData("icons/coin.svg", "<svg>\n<path>", "line 2 can't be read as SVG.")]
    [InlineData("icons/coin.svg", "<svg><path/></svg>", "this icon can't be drawn.")]
    [InlineData("pictures/coin.png", "no picture", "this picture is damaged.")]
    public void A_damaged_picture_is_missing_and_named_in_the_log(
        string file,
        string text,
        string mistake
    )
    {
        using var folder = new TempFolder();
        Directory.CreateDirectory(folder.File(Path.GetDirectoryName(file)!));
        File.WriteAllText(folder.File(file), text);
        var log = new List<string>();
        void Note(Tormel.Engine.LogLevel level, string line) => log.Add(line);
        EngineLog.Written += Note;
        try
        {
            var book = new SpriteBook(new Content(folder.Path));
            Assert.Null(book.Find("coin"));
            Assert.Null(book.Find("coin"));
        }
        finally
        {
            EngineLog.Written -= Note;
        }
        Assert.StartsWith($"content/{file}: {mistake}", Assert.Single(log));
    }

    sealed class Broken(string where, Node parent) : Element("broken", parent)
    {
        protected override Vector2 Measure(float width) => Fail("measure");

        protected override void Resized() => Fail("resized");

        protected override void Draw(SKCanvas canvas) => Fail("draw");

        Vector2 Fail(string part) =>
            part == where ? throw new InvalidDataException(part) : Vector2.Zero;
    }
}
