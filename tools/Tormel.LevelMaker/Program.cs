using System.Globalization;
using Tormel.Engine.Assets;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Levels.Layouts;
using Tormel.Game.Levels.Making;
using Tormel.Game.Levels.Making.Shapes;
using Tormel.LevelMaker;

var content = new Content(args.ElementAtOrDefault(1) ?? "content");
switch (args.FirstOrDefault())
{
    case "shapes":
        DrawShapes(args[2], args.ElementAtOrDefault(3) ?? "*");
        break;
    default:
        Console.WriteLine("shapes CONTENT PICTURE [PATTERN]   draws all shapes");
        break;
}

void DrawShapes(string picture, string pattern)
{
    var levels = new List<(string, BlockData[])>();
    foreach (var file in content.List("levels/shapes", pattern + ".txt"))
    {
        var shape = ShapeText.Read(content.ReadText(file));
        var blocks = LevelChooser.Make(shape, new("", 0.35f, []), 1);
        var difficulty = Difficulty.Of(blocks);
        levels.Add(
            (
                string.Create(
                    CultureInfo.InvariantCulture,
                    $"{shape.Name} {blocks.Length} free {difficulty.FreeShare:p0}"
                ),
                blocks
            )
        );
    }
    ContactSheet.Write(picture, levels);
}
