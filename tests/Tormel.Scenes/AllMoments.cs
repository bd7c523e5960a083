using Tormel.Game.Ui.Modals;

namespace Tormel.Scenes;

/// <summary>The movements that a player sees all the time.</summary>
public static class AllMoments
{
    public static IReadOnlyList<Moment> List { get; } =
    [
        new("moments/level-start", 12, p => p.WaitForBlocks(), Interval: 0.08),
        new("moments/tap", 12, TapFreeBlock),
        new("moments/bump", 12, TapStuckBlock, Interval: 0.034),
        new("moments/win", 1, Win, Frames: 24, Interval: 0.15),
        new("moments/win-popup", 24, SeeWin, Frames: 24, Interval: 0.1),
        new("moments/next-level", 24, GoOn, Frames: 24, Interval: 0.1),
        new("moments/rank-up", 5, RankUp, Frames: 24, Interval: 0.1),
        new("moments/popup", 30, SeePopup),
        new("moments/screen", 30, OpenScreen),
    ];

    static void TapFreeBlock(Player player)
    {
        ReachQuietLevel(player);
        player.TapFreeBlock();
    }

    static void TapStuckBlock(Player player)
    {
        ReachQuietLevel(player);
        player.TapStuckBlock();
    }

    static void Win(Player player)
    {
        player.WaitForLevel();
        player.ClearLevel();
    }

    static void SeeWin(Player player)
    {
        Win(player);
        SeePopup(player);
    }

    static void GoOn(Player player)
    {
        SeeWin(player);
        player.Press("Continue");
    }

    static void RankUp(Player player)
    {
        player.WaitForLevel();
        Contexts.sharedInstance.game.ReplaceCurrentUserLevelBarProgress(0.99f);
        player.TapFreeBlock();
        SeePopup(player);
    }

    static void SeePopup(Player player)
    {
        player.WaitForBlocks();
        player.WaitFor(() => ModalService.Instance.HasAnyModalUi);
    }

    static void OpenScreen(Player player)
    {
        ReachQuietLevel(player);
        player.Press("Levels");
    }

    // Some levels begin with an explanation, a moment after the blocks have come.
    static void ReachQuietLevel(Player player)
    {
        player.WaitForLevel();
        player.Wait(2);
        player.WaitForLevel();
        player.Wait(1);
    }
}
