namespace Tormel.Game.Blocks.Levels.Flow;

/// <summary>How an attempt at a level ended.</summary>
public enum AttemptEnd
{
    Won,

    /// <summary>It may still go on, for a break or for coins.</summary>
    Lost,

    /// <summary>The player gave it up and gets all blocks back.</summary>
    BegunAnew,

    /// <summary>Something else takes the place of the level, which may go on later.</summary>
    Left,
}
