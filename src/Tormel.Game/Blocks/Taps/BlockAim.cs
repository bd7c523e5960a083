namespace Tormel.Game.Blocks.Taps;

/// <summary>What the player aims at: the block that the next press would meet.</summary>
static class BlockAim
{
    static BlockAim() => Statics.OnReset(Reset);

    public static GameEntity? Block { get; set; }

    /// <summary>Where the keys aim, as a screen point.</summary>
    public static Vector2 Point { get; set; }

    /// <summary>False as soon as the mouse moves again.</summary>
    public static bool ByKeys { get; set; }

    /// <summary>The arrow that is held leads out of the blocks in sight, so it turns the pile.</summary>
    public static bool IsAtEdge { get; set; }

    static void Reset()
    {
        Block = null;
        Point = Vector2.Zero;
        ByKeys = IsAtEdge = false;
    }
}
