namespace Tormel.Desktop.Options;

/// <summary>What the player asked for on the command line.</summary>
public sealed class LaunchOptions
{
    /// <summary>Folder of the saved game; null = the user's own.</summary>
    public string? DataFolder { get; set; }
    public bool IsHeadless { get; set; }

    /// <summary>Levels that the bot wins before it quits; 0 = the player plays.</summary>
    public int BotLevels { get; set; }

    /// <summary>Seconds of play after which the game quits by itself.</summary>
    public double? Seconds { get; set; }
    public string? ScreenshotFile { get; set; }

    /// <summary>Screen or popup that opens first.</summary>
    public string? ScreenName { get; set; }

    /// <summary>Level to begin at, counted from 1; null = where the player stands.</summary>
    public int? Level { get; set; }

    /// <summary>Mode to begin with.</summary>
    public string? Mode { get; set; }
    public (int Width, int Height) Size { get; set; } = (1280, 800);
    public string? Theme { get; set; }

    /// <summary>F1 opens the tools for developers.</summary>
    public bool IsDeveloper { get; set; } = isDebugBuild;
    public bool ShowsHelp { get; set; }

#if DEBUG
    const bool isDebugBuild = true;
#else
    const bool isDebugBuild = false;
#endif
}
