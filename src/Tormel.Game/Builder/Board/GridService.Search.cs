using System.Diagnostics.CodeAnalysis;

namespace Tormel.Game.Builder.Board;

// Finds room on the board, and things that go together.
public static partial class GridService
{
    /// <summary>The objects in an area, each at the first of its cells from the left and from below.</summary>
    /// <param name="allDraggable">Whether the area can be cleared by pushing them aside.</param>
    public static List<BrisquellEntity> GetEntitiesInArea(
        BrisquellContext game,
        int x,
        int y,
        int w,
        int h,
        out bool allDraggable
    )
    {
        List<BrisquellEntity> found = [];
        allDraggable = true;
        if (!IsLegalGridArea(game, x, y, w, h))
            return found;
        for (var column = x; column < x + w; column++)
        for (var row = y; row < y + h; row++)
        {
            if (!IsTile(game, column, row))
            {
                allDraggable = false;
                continue;
            }
            if (GetEntityForBoardPosition(game, column, row) is not { } entity)
                continue;
            if (!found.Contains(entity))
                found.Add(entity);
            var size = game.configMap.BoardObjectConfigs[entity.objectId.Value].Size;
            allDraggable &= entity.isDraggable && (size.X < 2 || size.Y < 2);
        }
        return found;
    }

    /// <summary>Where an object of a size finds room: at the source itself, else as near as possible.</summary>
    public static bool TryGetNearestEmptyGridPosition(
        BrisquellContext game,
        Vector2Int source,
        Vector2Int size,
        out Vector2Int position
    )
    {
        position = source;
        if (HasRoom(game, source, size))
            return true;
        position = nowhere;
        var nearest = int.MaxValue;
        var board = game.loadedBoard.Value;
        for (var x = 0; x < board.Width; x++)
        for (var y = 0; y < board.Height; y++)
        {
            var distance =
                Math.Abs(source.X - size.X / 2 - x) + Math.Abs(source.Y - size.Y / 2 - y);
            if (distance >= nearest || !HasRoom(game, new(x, y), size))
                continue;
            position = new(x, y);
            nearest = distance;
        }
        return nearest < int.MaxValue;
    }

    static bool HasRoom(BrisquellContext game, Vector2Int cell, Vector2Int size) =>
        IsInteractableGridArea(game, cell.X, cell.Y, size.X, size.Y)
        && IsSameElevation(game, cell.X, cell.Y, size.X, size.Y)
        && IsAreaEmptyAndUnlocked(game, cell.X, cell.Y, size.X, size.Y);

    /// <summary>Crates line up from the right.</summary>
    public static bool TryGetEmptyGridPositionInCrateRow(
        BrisquellContext game,
        out Vector2Int position
    )
    {
        for (var x = game.loadedBoard.Value.Width - 1; x >= 0; x--)
            if (IsBoardPositionEmpty(game, x, CrateRow))
            {
                position = new(x, CrateRow);
                return true;
            }
        position = nowhere;
        return false;
    }

    /// <summary>
    /// The object of a kind that a stack at a position draws from: the smallest stack there is, and of equal ones the
    /// furthest. Buildings go together only with those of their own level.
    /// </summary>
    public static bool TryGetFurthestEntityWithObjectId(
        BrisquellContext game,
        string objectId,
        Vector2Int position,
        [NotNullWhen(true)] out BrisquellEntity? target
    )
    {
        target = null;
        var level = game.GetEntityWithBoardPosition(position) is { hasWorkerLevel: true } there
            ? there.workerLevel.Value
            : -1;
        var (smallest, furthest) = (int.MaxValue, 0);
        foreach (var candidate in game.GetEntitiesWithObjectId(objectId))
        {
            if (
                candidate is not { hasBoardPosition: true, hasStackSize: true, isObscured: false }
                || candidate is { isFlying: true } or { isDestroyed: true } or { hasDupe: true }
                || candidate.boardPosition.Value == position
                || candidate.hasWorkerLevel && candidate.workerLevel.Value != level
            )
                continue;
            var way = candidate.boardPosition.Value - position;
            var distance = Math.Abs(way.X) + Math.Abs(way.Y);
            var stack = candidate.stackSize.Value;
            if (stack > smallest || stack == smallest && distance <= furthest)
                continue;
            (target, smallest, furthest) = (candidate, stack, distance);
        }
        return target != null;
    }
}
