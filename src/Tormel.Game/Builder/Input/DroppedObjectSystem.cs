using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Crates;
using Tormel.Game.Builder.Deleting;
using Tormel.Game.Builder.Effects;
using Tormel.Game.Builder.Links;

namespace Tormel.Game.Builder.Input;

/// <summary>Finds a place for a thing that was let go. What stands there makes room, if it can.</summary>
sealed class DroppedObjectSystem(Contexts contexts)
    : ReactiveSystem<BrisquellEntity>(
        contexts.brisquell,
        BrisquellMatcher.DroppedBoardObject.Added()
    )
{
    readonly BrisquellContext builder = contexts.brisquell;

    protected override bool Filter(BrisquellEntity entity) =>
        entity is { isDroppedBoardObject: true, hasBoardPosition: true, isDestroyed: false };

    protected override void Execute(List<BrisquellEntity> entities)
    {
        foreach (var entity in entities)
        {
            entity.isDraggedBoardObject = false;
            Settle(entity);
            entity.isDeleteObject = false;
        }
        Sounds.Play(Configs.BrisquellEffects.BoardObjectDropAudio);
    }

    void Settle(BrisquellEntity dropped)
    {
        var home = dropped.boardPosition.Value;
        var size = SizeOf(dropped);
        var target = GridService.CellSeenAt(builder, dropped.brisquellPosition3.Value);
        if (
            dropped.isDeleteObject && SpawnButton.IsUnder(builder, dropped.brisquellPosition3.Value)
        )
        {
            AskForDeletion(dropped);
            target = home;
        }
        dropped.RemoveBoardPositionWithMap(builder);
        if (target != home)
            target = MakeRoom(target, size) ?? Nearest(target, size) ?? home;
        Place(dropped, target);
    }

    /// <summary>Moves what stands in an area to its nearest free places. Null, and nothing moves, when that can't be done.</summary>
    Vector2Int? MakeRoom(Vector2Int target, Vector2Int size)
    {
        if (
            !GridService.IsInteractableGridArea(builder, target.X, target.Y, size.X, size.Y)
            || !GridService.IsSameElevation(builder, target.X, target.Y, size.X, size.Y)
        )
            return null;
        var inTheWay = GridService.GetEntitiesInArea(
            builder,
            target.X,
            target.Y,
            size.X,
            size.Y,
            out var canGo
        );
        if (!canGo || !IsLand(target, size))
            return null;
        var map = builder.inputMap.Value;
        int[] before = [.. map];
        Reserve(target, size);
        List<Vector2Int> places = [];
        foreach (var thing in inTheWay)
        {
            if (Nearest(thing.boardPosition.Value, SizeOf(thing)) is not { } free)
                break;
            Reserve(free, SizeOf(thing));
            places.Add(free);
        }
        map.Clear();
        map.AddRange(before);
        if (places.Count < inTheWay.Count)
            return null;
        foreach (var thing in inTheWay)
            thing.RemoveBoardPositionWithMap(builder);
        for (var i = 0; i < places.Count; i++)
            Place(inTheWay[i], places[i]);
        return target;
    }

    bool IsLand(Vector2Int cell, Vector2Int size)
    {
        for (var x = cell.X; x < cell.X + size.X; x++)
        for (var y = cell.Y; y < cell.Y + size.Y; y++)
            if (!GridService.IsTileAvailable(builder, x, y))
                return false;
        return true;
    }

    void Reserve(Vector2Int cell, Vector2Int size)
    {
        for (var x = cell.X; x < cell.X + size.X; x++)
        for (var y = cell.Y; y < cell.Y + size.Y; y++)
            builder.inputMap.Value[GridService.MapIndex(builder, x, y)] = int.MaxValue;
    }

    Vector2Int? Nearest(Vector2Int cell, Vector2Int size) =>
        GridService.TryGetNearestEmptyGridPosition(builder, cell, size, out var free) ? free : null;

    void Place(BrisquellEntity thing, Vector2Int cell)
    {
        thing.AddBoardPositionWithMap(builder, cell);
        TweenService.Move(builder, thing, cell);
    }

    void AskForDeletion(BrisquellEntity thing) =>
        builder.Open<ObjectDeletionConfirmationPopup>().AddObjectToDelete(thing.entityId.Value);

    Vector2Int SizeOf(BrisquellEntity thing) =>
        builder.configMap.BoardObjectConfigs[thing.objectId.Value].Size;
}
