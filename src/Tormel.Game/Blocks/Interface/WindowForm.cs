namespace Tormel.Game.Blocks.Interface;

/// <summary>
/// The main screen has two forms. In a wide window the rest of the game stands on the left of the pile and the level's
/// tools on the right; in a narrow one they stand above and below it.
/// </summary>
public static class WindowForm
{
    /// <summary>The pile with a card and a margin on both sides, in screen points.</summary>
    const float WideFrom = 2392;

    /// <summary>Further out the hand would have too long a way.</summary>
    const float MostSpread = 160;

    static Rect Window => Host.Current.Screen.Area;

    public static bool IsWide => Window.Width >= WideFrom;

    /// <summary>In a window taller than the column, what stands above the pile goes up by this and the rest down.</summary>
    public static float Spread => Math.Clamp(-Window.Y, 0, MostSpread);
}
