using Tormel.Game.Builder.Board;

namespace Tormel.Game.Builder.Analytics;

/// <summary>How far the player has come, as most events of the builder carry it.</summary>
static class ProgressPit
{
    static BrisquellContext Builder => Contexts.sharedInstance.brisquell;

    /// <summary>The selected board's place in its world or among the events, counted from 1.</summary>
    public static int BoardNumber =>
        Builder.selectedBoard is { Type: BoardType.World, Value: var key }
            ? Configs.BrisquellWorld.GetWorld(Builder.selectedWorld.Value)!.GetBoardIndex(key) + 1
            : (
                Configs
                    .BrisquellEvents.GetTimedEventsConfig()
                    ?.GetIndexOf(Builder.selectedBoard.Value)
                ?? 0
            ) + 1;

    public static string Now(bool withLevel)
    {
        var place = new Place(
            Builder.selectedWorld.Value,
            $"{BoardNumber:D2}_{Builder.selectedBoard.Value}",
            Builder.GetGroup(BrisquellMatcher.Deletable).Count + EmptyTiles,
            Builder.GetGroup(BrisquellMatcher.ActivatedWorker).Count,
            Builder.GetGroup(BrisquellMatcher.IdleTimer).Count
        );
        return withLevel && Builder.hasPlayerLevel
            ? SafeJson.ToText(PlaceWithLevel.Of(Builder.playerLevel.Value, place))
            : SafeJson.ToText(place);
    }

    static int EmptyTiles
    {
        get
        {
            if (Builder is not { hasLoadedBoard: true, hasLockedAreaMap: true })
                return 0;
            GridService.GetTileDistribution(Builder, out var empty, out _);
            return empty;
        }
    }

    // The names are those of the event log.
    sealed record Place(int world, string board, int tile, int worker, int buildings);

    sealed record PlaceWithLevel(
        int bql_level,
        int world,
        string board,
        int tile,
        int worker,
        int buildings
    )
    {
        public static PlaceWithLevel Of(int level, Place at) =>
            new(level, at.world, at.board, at.tile, at.worker, at.buildings);
    }
}
