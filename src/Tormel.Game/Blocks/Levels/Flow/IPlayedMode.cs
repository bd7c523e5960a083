namespace Tormel.Game.Blocks.Levels.Flow;

/// <summary>What the pile asks of a mode that is played in the place of the main track.</summary>
public interface IPlayedMode
{
    /// <summary>
    /// Between which heights nothing but the pile stands, in pixels from the column's upper edge; null for the room that it
    /// has on the main track.
    /// </summary>
    (float Top, float Bottom)? PileRoom { get; }

    /// <summary>Something in it is still on its way: nobody has lost before it has arrived.</summary>
    bool IsAtWork { get; }

    /// <summary>False when its level has ended, but others were better.</summary>
    bool IsWon { get; }

    /// <summary>New blocks come where a level would end.</summary>
    bool IsEndless { get; }
}
