using Tormel.Game.Builder.Board;

public partial class BrisquellEntity
{
    /// <summary>Puts an object on the board, so that touches on its cells find it.</summary>
    public void AddBoardPositionWithMap(BrisquellContext game, Vector2Int newValue)
    {
        AddBoardPosition(newValue);
        BoardObjectService.AddBoardEntity(game, this, newValue);
    }

    public void ReplaceBoardPositionWithMap(BrisquellContext game, Vector2Int newValue)
    {
        var old = boardPosition.Value;
        ReplaceBoardPosition(newValue);
        BoardObjectService.UpdateBoardEntity(game, this, old);
    }

    public void RemoveBoardPositionWithMap(BrisquellContext game)
    {
        var old = boardPosition.Value;
        RemoveBoardPosition();
        BoardObjectService.RemoveBoardEntity(game, this, old);
    }

    /// <summary>Frees its cells at once; the object itself ends with the frame.</summary>
    public void LeaveBoard(BrisquellContext game)
    {
        if (hasBoardPosition)
            RemoveBoardPositionWithMap(game);
        isDestroyed = true;
    }
}
