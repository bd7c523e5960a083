using Tormel.Game.Builder.Board;

namespace Tormel.Game.Builder.Worlds;

/// <summary>The worlds in the order in which they are played.</summary>
[Config("BrisquellWorld")]
public interface IBrisquellWorldConfig
{
    IReadOnlyList<WorldData> Worlds { get; }

    /// <summary>The nearest world there is.</summary>
    WorldData? GetWorld(int index) => Worlds.GetAtIndexClamped(index);

    bool IsLastWorld(int index) => Worlds.Count == index + 1;
}

/// <summary>Boards in a row, and the colours behind them on the map.</summary>
public sealed record WorldData(
    Color WorldTopColor,
    Color WorldBottomColor,
    IReadOnlyList<BoardMapData> Sequence
)
{
    public bool IsLastBoard(int index) => Sequence.Count == index + 1;

    /// <summary>-1 when no board has that key.</summary>
    public int GetBoardIndex(string saveKey) => IndexOf(board => board.SaveKey == saveKey);

    /// <summary>The same for a key that the board had before.</summary>
    public int GetBoardFallbackIndex(string saveKey) =>
        IndexOf(board => board.FallbackSaveKey == saveKey);

    /// <summary>The board of a saved key, old or new; otherwise the given one if it exists, or the first.</summary>
    public int GetBoardIndexSafe(string saveKey, int fallbackIndex)
    {
        var index = GetBoardIndex(saveKey);
        if (index < 0)
            index = GetBoardFallbackIndex(saveKey);
        if (index >= 0)
            return index;
        return fallbackIndex >= 0 && fallbackIndex < Sequence.Count ? fallbackIndex : 0;
    }

    int IndexOf(Func<BoardMapData, bool> isIt)
    {
        for (var i = 0; i < Sequence.Count; i++)
            if (isIt(Sequence[i]))
                return i;
        return -1;
    }
}
