namespace Tormel.Desktop;

/// <summary>What the program tells whoever started it.</summary>
public enum ExitCode
{
    Done = 0,

    /// <summary>The game couldn't start or go on: the system or a content file is in the way.</summary>
    Stopped = 1,

    /// <summary>This version can't do what was asked for: an option is wrong, or a later version has saved the game.</summary>
    Refused = 2,

    /// <summary>The bot didn't win all the levels that it should.</summary>
    NotWon = 3,

    /// <summary>It was played, but the disk didn't take the saved game.</summary>
    NotSaved = 4,
}
