using System.Numerics;
using Tormel.Library.Levels;

namespace Tormel.LevelMaker.Shapes;

/// <summary>A block's colour shows its way out, so a set of colours is a set of ways.</summary>
static class Hues
{
    const int Amber = 1 << 0;
    const int Coral = 1 << 1;
    const int Blue = 1 << 2;
    const int Violet = 1 << 3;
    const int Pink = 1 << 4;
    const int Mint = 1 << 5;

    public const int Warm = Amber | Coral | Pink;
    public const int Cool = Blue | Violet | Mint;

    /// <summary>The colours that a letter stands for in a shape's picture.</summary>
    public static int Of(char sign) =>
        sign switch
        {
            '#' => PeelingLevelGenerator.AllWays,
            'a' => Amber,
            'c' => Coral,
            'b' => Blue,
            'v' => Violet,
            'm' => Mint,
            'p' => Pink,
            'w' => Amber | Coral,
            's' => Blue | Violet,
            'l' => Mint | Pink,
            'r' => Coral | Pink,
            'g' => Mint | Blue,
            'u' => Violet | Pink,
            _ => throw new FormatException($"\"{sign}\" is no colour."),
        };

    public static bool IsWarm(int hues) => (hues & Cool) == 0;

    /// <summary>A single colour is a detail of the picture, like an eye.</summary>
    public static bool IsDetail(int hues) => BitOperations.IsPow2(hues);

    /// <summary>
    /// All that will do in a part; a detail has no choice. Pink is always among them, since only blocks that leave to
    /// the back can have the back of the pile in their way.
    /// </summary>
    public static int WithNext(int hues) => IsDetail(hues) ? 0 : hues | NextTo(hues) | Pink;

    /// <summary>Colours that hardly change the picture where others of them are needed.</summary>
    public static int NextTo(int hues) =>
        (hues & Cool) == 0 ? Warm & ~hues
        : (hues & Warm) == 0 ? Cool & ~hues
        : hues;
}
