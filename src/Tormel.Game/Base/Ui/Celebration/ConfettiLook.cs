namespace Tormel.Game.Base.Ui.Celebration;

/// <summary>What flies up when something was won.</summary>
/// <param name="Shapes">Outlines about the origin, some 30 wide, in the notation of SVG paths.</param>
/// <param name="Rays">The shapes, upright ones, shoot outwards from the foot of the window instead of falling.</param>
/// <param name="Size">How much larger the pieces are than those of paper.</param>
public sealed record ConfettiLook(
    string[] Shapes,
    Color[] Colors,
    bool Rays = false,
    float Size = 1
)
{
    const string Strip = "M-9 -9 H9 Q13 -9 13 -5 V5 Q13 9 9 9 H-9 Q-13 9 -13 5 V-5 Q-13 -9 -9 -9 Z";

    /// <summary>Strips, dots and curls of coloured paper.</summary>
    public static readonly ConfettiLook Paper = new(
        [
            Strip,
            Strip,
            Strip,
            "M-10 0 A10 10 0 1 0 10 0 A10 10 0 1 0 -10 0 Z",
            "M-28 1 C-16 -22 -8 -22 2 -1 C9 13 15 13 24 -3 L30 3 C16 23 7 22 -3 1 C-9 -13 -15 -13 -22 5 Z",
        ],
        [
            Color.Hex(0xFFC531),
            Color.Hex(0xFF6A5F),
            Color.Hex(0x5CC8FF),
            Color.Hex(0xB9A4FF),
            Color.Hex(0x35DDA6),
            Color.Hex(0xFF7DBB),
            Color.White,
        ]
    );
}
