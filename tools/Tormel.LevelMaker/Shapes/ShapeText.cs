using System.Globalization;
using Tormel.Engine.Maths;

namespace Tormel.LevelMaker.Shapes;

/// <summary>
/// Reads shapes from text. The first line is the name. Then follow parts, each drawn in up to three pictures: from
/// the "front", from the right "side" (front on the left) and from the "top" (front at the bottom). A part fills
/// the cells that all its pictures show; "thick n" is for the side that none of them shows.
/// "part", "cut" (takes away) and "paint" (recolours) start one, with "at x y z" for its lowest front left cell.
/// In the pictures "." is air and "#" a block of any colour; letters are colours: a(mber), c(oral), b(lue),
/// v(iolet), m(int), p(ink), or two of them by turns: w(arm) is amber and coral, s(ky) blue and violet,
/// r(ose) coral and pink, g(rass) mint and blue, u (plum) violet and pink, l(ight) mint and pink.
/// </summary>
public static class ShapeText
{
    public static Shape Read(string text)
    {
        var lines = text.Split('\n').Select(line => line.TrimEnd()).ToArray();
        var cells = new Dictionary<Vector3Int, int>();
        var part = new ShapePart("part");
        foreach (var line in lines.Skip(1).Where(line => line.Length > 0))
        {
            var words = line.Split(' ');
            switch (words[0])
            {
                case "part" or "cut" or "paint":
                    part.AddTo(cells);
                    part = new ShapePart(words[0]);
                    if (words.Length > 1)
                        part.Corner = new(Number(words[2]), Number(words[3]), Number(words[4]));
                    break;
                case "front" or "side" or "top":
                    part.StartPicture(words[0]);
                    break;
                case "thick":
                    part.Thickness = Number(words[1]);
                    break;
                default:
                    part.AddRow(line);
                    break;
            }
        }
        part.AddTo(cells);
        return new(lines[0], cells);
    }

    static int Number(string word) => int.Parse(word, CultureInfo.InvariantCulture);
}
