using Tormel.Game.Blocks.Levels.Building;
using Tormel.Game.Blocks.Levels.Counters;
using Tormel.Game.Blocks.Levels.Saving;

namespace Tormel.Game.Blocks.Levels.Flow;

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

    /// <summary>Set by whoever runs modes.</summary>
    internal static Func<IPlayedMode?>? FindMode { get; set; }

    /// <summary>The mode that is played; null on the main track and in challenges.</summary>
    public static IPlayedMode? PlayedMode => FindMode?.Invoke();

    public static void StartLevel(int level)
    {
        level = Math.Max(level, 0);
        Game.ReplaceHighestLevel(Math.Min(level, LevelCount));
        Game.ReplaceCompletedLevels(level);
        Request(level);
    }

    /// <summary>Goes on where the main track stands. A level that was won just before isn't played again.</summary>
    public static void StartCurrentLevel()
    {
        WonLevel.Count();
        Request(IsAtLevelCap ? CompletedLevels : HighestLevel);
    }

    /// <summary>Goes on after a win. From a level of another kind it leads back to the main track.</summary>
    public static void StartNextLevel()
    {
        if (!IsMainTrack)
        {
            StartCurrentLevel();
            return;
        }
        Game.ReplaceCompletedLevels(CompletedLevels + 1);
        Request(HighestLevel < LevelCount - 1 ? HighestLevel + 1 : CompletedLevels);
    }

    public static void StartPreviousLevel()
    {
        Game.ReplaceCompletedLevels(Math.Max(CompletedLevels - 1, 0));
        Request(CompletedLevels < HighestLevel ? HighestLevel - 1 : CompletedLevels);
    }

    /// <summary>
    /// Puts a level in the place of the present one. This is all that a new kind of level needs: its blocks come from
    /// <see cref="Building.BlockFactory"/>, what it waits for belongs to <see cref="Scope"/>, and
    /// <see cref="OverrideLevelCompletePopup(string)"/> names the popup of its end.
    /// </summary>
    /// <param name="type">
    /// <see cref="MainTrack"/>, <see cref="Challenge"/> or a name of its own. Only the main track counts wins and can be
    /// gone on with.
    /// </param>
    /// <param name="build">Gets the layout and creates its blocks.</param>
    /// <param name="number">The level as the player counts it, where layouts return.</param>
    public static void Begin(string type, int layout, Action<int> build, int? number = null)
    {
        CleanUp();
        BeginAttempt(type, number ?? layout);
        isNew = type != MainTrack || !IsLevelComplete(number ?? layout);
        Game.ReplaceLevelType(type);
        Game.ReplaceCurrentLevel(layout);
        Build(() => build(layout));
        beginAgain = () => Begin(type, layout, build, number);
    }

    /// <summary>Begins the present level anew, of whatever kind it is.</summary>
    public static void StartAgain()
    {
        if (IsMainTrack)
            StartCurrentLevel();
        else
            beginAgain?.Invoke();
    }

    /// <summary>Ends the present level without a result. Comes before every start.</summary>
    public static void CleanUp()
    {
        if (!isGivenUp && !Game.isLevelFailed)
            FinishWork(keepsOne: true);
        LevelStateNotes.WriteLast();
        LeaveAttempt();
        if (Game.hasLevelStateSave)
            Game.RemoveLevelStateSave();
        Game.isLevelReused = false;
        Game.isHideGameUi = false;
        Game.isLevelComplete = false;
        Game.isLevelFailed = false;
        if (Game.hasLevelProvider)
            Game.levelProvider.Value.CleanUp();
    }

    /// <summary>Between two steps: all hear of it in the same one, and nobody before its blocks are there.</summary>
    static void Request(int level) =>
        Host.Current.Scope.After(0, () => Game.CreateEntity().AddStartLevel(level));
}
