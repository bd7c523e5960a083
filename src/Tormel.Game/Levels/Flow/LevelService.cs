using Tormel.Game.Levels.Counters;

namespace Tormel.Game.Levels.Flow;

/// <summary>
/// Where the player stands on the main track, and the way to another level. A level number counts won levels; from
/// <see cref="LevelCount"/> on, earlier layouts return.
/// </summary>
public static partial class LevelService
{
    public const string MainTrack = "Normal";
    public const string Challenge = "Challenge";

    static GameContext Game => Contexts.sharedInstance.game;

    public static int LevelCount => Game.levelCount.Value;

    /// <summary>The layout being played.</summary>
    public static int CurrentLevel => Game.currentLevel.Value;

    public static int HighestLevel => Game.highestLevel.Value;

    /// <summary>Number of levels won; the player reads it plus one.</summary>
    public static int CompletedLevels => Game.completedLevels.Value;

    public static bool IsAtLevelCap => HighestLevel >= LevelCount - 1;

    public static bool HasLevelType => Game.hasLevelType;

    public static string CurrentLevelType => Game.levelType.Value;

    /// <summary>True on the main track, and before the first level.</summary>
    public static bool IsMainTrack => !HasLevelType || CurrentLevelType == MainTrack;

    public static void StartLevel(int level)
    {
        level = Math.Max(level, 0);
        Game.ReplaceHighestLevel(Math.Min(level, LevelCount));
        Game.ReplaceCompletedLevels(level);
        Request(level);
    }

    public static void StartCurrentLevel() =>
        Request(IsAtLevelCap ? CompletedLevels : HighestLevel);

    public static void StartNextLevel()
    {
        Game.ReplaceCompletedLevels(CompletedLevels + 1);
        Request(HighestLevel < LevelCount - 1 ? HighestLevel + 1 : CompletedLevels);
    }

    public static void StartPreviousLevel()
    {
        Game.ReplaceCompletedLevels(Math.Max(CompletedLevels - 1, 0));
        Request(CompletedLevels < HighestLevel ? HighestLevel - 1 : CompletedLevels);
    }

    /// <summary>Ends the present level without a result. Comes before every start.</summary>
    public static void CleanUp()
    {
        Game.isLevelReused = false;
        Game.isLevelComplete = false;
        Game.isLevelFailed = false;
        if (Game.hasLevelProvider)
            Game.levelProvider.Value.CleanUp();
    }

    static void Request(int level) => Game.CreateEntity().AddStartLevel(level);
}
