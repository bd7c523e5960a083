using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Camera;

namespace Tormel.Game.Builder.Input;

/// <summary>
/// Turns a press on the board into a tap, a hold, a drag or a move of the board. A thing under the finger is selected until
/// the finger leaves; the rest follows from that.
/// </summary>
public sealed class BoardTouch(Contexts contexts)
{
    /// <summary>So near to the upper and lower end of the screen a dragged thing moves the board.</summary>
    const float Border = 250;

    /// <summary>Units a second.</summary>
    const float BorderSpeed = 12;

    readonly BrisquellContext builder = contexts.brisquell;
    float height = Screen.ColumnHeight / 2;

    /// <summary>There is a board, and it answers.</summary>
    public bool IsOn =>
        contexts.input.hasBrisquellInputState
        && builder is { hasLoadedBoard: true, hasLockedAreaMap: true };

    public void Press(Vector2 point)
    {
        builder.Deselect();
        if (!IsOn)
            return;
        var place = BoardCamera.ScreenToWorld(builder, point);
        var cell = GridService.CellSeenAt(builder, place);
        if (IsOpen(cell))
        {
            if (
                !GridService.IsTileWater(builder, cell.X, cell.Y)
                && GridService.GetEntityForBoardPosition(builder, cell.X, cell.Y) is { } thing
            )
                Select(thing);
            else if (builder.GetEntityWithTilePosition(cell) is { } tile)
                tile.isActivatedTileObject = true;
            return;
        }
        var middle = GridService.GridToWorld(cell);
        foreach (
            var button in builder.GetGroup(
                BrisquellMatcher
                    .AllOf(BrisquellMatcher.BoardButton)
                    .NoneOf(BrisquellMatcher.Obscured)
            )
        )
            if (button.boardButton.Area.Contains(new(middle.X, middle.Y)))
                Select(button);
    }

    bool IsOpen(Vector2Int cell) =>
        GridService.IsLegalGridArea(builder, cell.X, cell.Y, 1, 1)
        && !GridService.IsBoardPositionLocked(builder, cell)
        && !GridService.IsBoardPositionVine(builder, cell);

    /// <summary>The finger is on this thing or button.</summary>
    public void Select(BrisquellEntity entity)
    {
        builder.Deselect();
        entity.isInputSelected = true;
    }

    /// <summary>A short press is a tap. A long one has done its work already.</summary>
    public void Release()
    {
        if (builder.inputSelectedEntity is not { } selected)
            return;
        if (!HoldSystem.HasActivated(selected))
            selected.isActivatedBoardObject = true;
        selected.isInputSelected = false;
    }

    /// <summary>True when a thing comes along; otherwise the board moves.</summary>
    public bool BeginDrag()
    {
        var selected = builder.inputSelectedEntity;
        if (selected == null)
            return false;
        selected.isInputSelected = false;
        if (
            !contexts.Allows(InputState.Drag)
            || selected is not { isDraggable: true, isFlying: false }
            || builder.isDraggedBoardObject
        )
            return false;
        Sounds.Play(Configs.BrisquellEffects.BoardObjectPickAudio);
        selected.isFlying = true;
        selected.isDraggedBoardObject = true;
        return true;
    }

    public void Drag(Vector2 point, Vector2 way)
    {
        if (!IsOn)
            return;
        height = point.Y;
        var scale = BoardCamera.PixelsPerUnit(builder);
        if (builder.draggedBoardObjectEntity is not { } dragged)
        {
            BoardCamera.ScrollBy(builder, -way.Y / scale);
            return;
        }
        dragged.ReplaceBrisquellPosition3(
            dragged.brisquellPosition3.Value + new Vector3(way / scale, 0)
        );
    }

    /// <summary>For every frame: the board moves for as long as a thing is held at its border.</summary>
    public void ScrollAtBorder()
    {
        var way =
            height <= Border ? -1
            : height >= Screen.ColumnHeight - Border ? 1
            : 0;
        if (
            way == 0
            || !IsOn
            || builder.draggedBoardObjectEntity is not { } dragged
            || builder.playerLevel.Value < Configs.Brisquell.ObjectDeletionUnlockLevel
        )
            return;
        var before = builder.cameraScroll.Value;
        BoardCamera.ScrollBy(builder, way * BorderSpeed * Host.Current.Clock.Delta);
        dragged.ReplaceBrisquellPosition3(
            dragged.brisquellPosition3.Value
                + new Vector3(0, builder.cameraScroll.Value - before, 0)
        );
    }

    /// <summary>Moves what stands on a cell to the next one; what is there makes room.</summary>
    public bool Push(Vector2Int cell, Vector2Int way)
    {
        var target = cell + way;
        if (
            !IsOn
            || !contexts.Allows(InputState.Drag)
            || !GridService.IsInteractableGridArea(builder, target.X, target.Y, 1, 1)
            || !GridService.IsTileAvailable(builder, target.X, target.Y)
            || GridService.GetEntityForBoardPosition(builder, cell.X, cell.Y)
                is not { isDraggable: true, isFlying: false, isDroppedBoardObject: false } thing
        )
            return false;
        thing.ReplaceBrisquellPosition3(
            GridService.GridToWorldWithElevation(builder, thing.boardPosition.Value + way)
        );
        thing.isDroppedBoardObject = true;
        return true;
    }

    public void EndDrag()
    {
        if (builder.draggedBoardObjectEntity is { } dragged)
            dragged.isDroppedBoardObject = true;
    }

    public void Wheel(float notches)
    {
        if (IsOn)
            BoardCamera.ScrollBy(builder, notches * GridService.GridElementSize);
    }
}
