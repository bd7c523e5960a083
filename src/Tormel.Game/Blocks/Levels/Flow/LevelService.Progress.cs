using Tormel.Game.Blocks.Levels.Counters;
using Tormel.Game.Blocks.Levels.Records;

namespace Tormel.Game.Blocks.Levels.Flow;

/// <summary>Which levels are won, how hard they are, and how the present attempt goes.</summary>
public static partial class LevelService
{
    static readonly Matcher<GameStateEntity> wonLevels = GameStateMatcher.AllOf(
        GameStateMatcher.LevelMetadata,
        GameStateMatcher.Completed
    );

    static bool isNew;

    static GameStateContext State => Contexts.sharedInstance.gameState;

    public static bool IsLevelComplete(int level) =>
        Contexts.sharedInstance.gameState.GetEntityWithLevelMetadata(level)?.isCompleted ?? false;

    /// <summary>
    /// The present level is won for the first time, and by playing it. Only that is paid, else coins could be made without end.
    /// Levels that return after the last one count as new.
    /// </summary>
    public static bool IsNewWork => isNew && !Game.currentLevelMetaData.Data.Skipped;

    public static void SetLevelComplete(int level)
    {
        if (State.GetEntityWithLevelMetadata(level) is { } record)
            record.isCompleted = true;
    }

    /// <summary>Won levels of the track, with those won again after its end.</summary>
    public static int GetCompleteNormalLevelCount()
    {
        var won = State.GetGroup(wonLevels);
        return won.Count + Math.Max(0, State.highestCompletedLevel.Value + 1 - LevelCount);
    }

    public static int GetCategoryStartLevel(int category) =>
        category == 0 ? 0 : Configs.Tormel.LevelCategories[category - 1];

    public static int GetCategoryLevelCount(int category) =>
        Math.Max(0, GetCategoryEnd(category) - GetCategoryStartLevel(category));

    /// <summary>The last category ends with the track, unless the tuning ends it before.</summary>
    public static int GetCategoryEnd(int category) =>
        category < Configs.Tormel.LevelCategories.Count
            ? Configs.Tormel.LevelCategories[category]
            : GetCurrentLevelSet().LevelCount;

    public static int GetCompleteLevelsForCategory(int category) =>
        Enumerable
            .Range(GetCategoryStartLevel(category), GetCategoryLevelCount(category))
            .Count(IsLevelComplete);

    /// <summary>0 for easy, 1 for medium, 2 for hard, 3 past the last category.</summary>
    public static int GetLevelDifficulty(int level)
    {
        var difficulty = 0;
        while (difficulty < 3 && level >= GetCategoryEnd(difficulty))
            difficulty++;
        return difficulty;
    }

    public static string GetLevelDifficultyString(int level) =>
        GetLevelDifficulty(level) switch
        {
            0 => "easy",
            1 => "medium",
            2 => "hard",
            _ => "random",
        };

    /// <summary>
    /// Goes on with an attempt that was at this level, else begins a fresh one. That of the main track is saved.
    /// </summary>
    static void BeginAttempt(string type, int level)
    {
        if (type == MainTrack)
            LoadMetaData();
        BeginUnlessAt(level, type);
    }

    public static void LoadMetaData()
    {
        if (SafeJson.Read(LevelSaves.MetaDataKey, out SavedAttempt? saved))
            Game.ReplaceCurrentLevelMetaData(saved.Level, MainTrack, saved.Data ?? new());
    }

    /// <summary>Takes up a challenge's saved attempt, read from its own record.</summary>
    public static void InitializeChallengeMetaData(int level, string savedAttempt)
    {
        if (SafeJson.TryParse(savedAttempt, out SavedAttempt? saved))
            Game.ReplaceCurrentLevelMetaData(saved.Level, Challenge, saved.Data ?? new());
        BeginUnlessAt(level, Challenge);
    }

    static void BeginUnlessAt(int level, string type)
    {
        if (
            !Game.hasCurrentLevelMetaData
            || Game.currentLevelMetaData.Type != type
            || Game.currentLevelMetaData.Level != level
        )
            Game.ReplaceCurrentLevelMetaData(level, type, new LevelMetaData());
    }

    /// <summary>Another popup for the end of the present level.</summary>
    public static void OverrideLevelCompletePopup(string popup) =>
        OverrideLevelCompletePopup(popup, popup);

    /// <summary>Other popups for the end of the present level, with and without a skin to win.</summary>
    public static void OverrideLevelCompletePopup(string withSkin, string withoutSkin)
    {
        Game.ReplaceLevelEndOverridePopup(withSkin, withoutSkin);
        Game.levelEndOverridePopupEntity!.isCleanUpWithLevel = true;
    }
}
