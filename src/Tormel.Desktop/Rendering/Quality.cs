namespace Tormel.Desktop.Rendering;

/// <summary>What the picture costs. The first level is the look that the game is meant to have.</summary>
/// <param name="Scale">Size of the scene's picture, as a multiple of the window's.</param>
/// <param name="ShadowSize">Width of the shadow map in pixels.</param>
/// <param name="ShadowReach">Looks this many steps to each side for soft edges.</param>
/// <param name="Detail">Most steps in a rounded corner.</param>
public sealed record Quality(float Scale, int ShadowSize, int ShadowReach, int Detail)
{
    public static readonly Quality[] Levels =
    [
        new(2, 2048, 2, 4),
        new(1.5f, 1024, 2, 4),
        new(1.5f, 1024, 1, 3),
        new(1, 1024, 1, 3),
        new(1, 512, 0, 2),
        new(0.75f, 512, 0, 2),
        new(0.5f, 512, 0, 1),
    ];

    public static Quality Full => Levels[0];
}
