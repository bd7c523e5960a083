using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Effects;

namespace Tormel.Game.Builder.Boosts;

public static class DuplicatorBoostService
{
    /// <summary>While the duplicator runs, a stack that was used up leaves one behind.</summary>
    /// <param name="position">Where the other stack stands.</param>
    public static void TrySpawn(Contexts contexts, string objectId, Vector2Int position)
    {
        var builder = contexts.brisquell;
        if (
            !builder.hasActivateDuplicatorBoost
            || builder.idleMap.Value.ContainsKey(objectId)
            || !GridService.TryGetNearestEmptyGridPosition(
                builder,
                position,
                builder.configMap.BoardObjectConfigs[objectId].Size,
                out var cell
            )
            || BoardGenerator.CreateBoardObject(contexts, objectId, cell) is not { } copy
        )
            return;
        copy.isYellowSparkle = copy.showSparkle = true;
        builder.ReplaceDuplicatorObjectCount(builder.duplicatorObjectCount.Value + 1);
        TweenService.Move(
            copy,
            GridService.GridToWorldWithElevation(builder, position),
            copy.brisquellPosition3.Value
        );
    }
}
