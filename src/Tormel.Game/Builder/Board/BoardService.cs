using Tormel.Game.Builder.Entry;
using Tormel.Game.Builder.Input;
using Tormel.Game.Builder.Worlds;

namespace Tormel.Game.Builder.Board;

/// <summary>Which boards there are, which one was played last, and how to go to another.</summary>
public static class BoardService
{
    /// <summary>Seconds until clouds have covered the old board.</summary>
    public const float CloudTime = 2.25f;

    /// <summary>The last board of the present world that was played.</summary>
    public static readonly Saved<int> LastBoardIndex = new("LastBoardIndex", 0);

    /// <summary>Goes to the board that is selected, with clouds drifting across the screen meanwhile.</summary>
    public static void LoadSelectedBoardWithClouds(BrisquellContext game)
    {
        // The clouds that are on their way lead there.
        if (game.isPrestigeUiUpdateBlocker)
            return;
        game.isPrestigeUiUpdateBlocker = true;
        game.Deselect();
        Contexts.sharedInstance.input.ReplaceBrisquellInputState(InputState.None);
        game.CreateEntity().isRequestBoardLoadingAnimation = true;
        BrisquellService.Instance.Scope.After(
            CloudTime,
            () =>
            {
                game.isPrestigeUiUpdateBlocker = false;
                game.CreateEntity().isRequestBoardLoad = true;
            },
            unscaled: true
        );
    }

    /// <summary>The furthest board of the present world that was begun.</summary>
    public static BoardMapData GetLatestBoardMapData(Contexts contexts) =>
        WorldOf(contexts).Sequence[LatestIndex(contexts)];

    /// <summary>Boards that lie behind the player, those of earlier worlds included.</summary>
    public static int GetCompletedBoardCount(Contexts contexts) =>
        LatestIndex(contexts) + BoardsBefore(contexts);

    /// <summary>Boards of all earlier worlds.</summary>
    public static int BoardsBefore(Contexts contexts) =>
        Configs
            .BrisquellWorld.Worlds.Take(contexts.brisquell.selectedWorld.Value)
            .Sum(static world => world.Sequence.Count);

    static WorldData WorldOf(Contexts contexts) =>
        Configs.BrisquellWorld.GetWorld(contexts.brisquell.selectedWorld.Value)!;

    static int LatestIndex(Contexts contexts)
    {
        var boards = WorldOf(contexts).Sequence;
        for (var i = boards.Count - 1; i > 0; i--)
            if (boards[i].IsBoardUnlocked())
                return i;
        return 0;
    }
}
