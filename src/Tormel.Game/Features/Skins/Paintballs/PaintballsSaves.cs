namespace Tormel.Game.Features.Skins.Paintballs;

public static class PaintballsSaves
{
    /// <summary>The braces belong to the name: every saved game has it so.</summary>
    public static readonly Saved<int> CurrentDiorama = new("PaintballsCurrentDiorama{0}", 0);

    /// <summary>Buildings that are full, for each little world.</summary>
    public static readonly PerLevel<int> Index = new("PaintballsIndex");

    /// <summary>Paint in the next one.</summary>
    public static readonly PerLevel<int> Fill = new("PaintballsCurrentFill");

    /// <summary>The player was invited to the little worlds.</summary>
    public static readonly Saved<bool> Introduced = new("Paintballs.Introduced", false);

    /// <summary>1 once it is done, else -1.</summary>
    public static readonly Saved<int> Tutorial = new("PaintballsTutorialFinished", -1);

    /// <summary>Paint that was won since the event log last heard of it.</summary>
    public static readonly Saved<int> Unreported = new(
        "BUILDING_BLOCKS_RECEIVED_CURRENCY_COUNT_TO_TRACK",
        0
    );
}
