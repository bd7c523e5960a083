namespace Tormel.Game.Features.Progression.Lives;

/// <summary>Lives on the main track, where they are switched on.</summary>
public static partial class LivesOnMainTrackService
{
    /// <summary>Leaving a level and coming back doesn't fill them up.</summary>
    static readonly PerLevel<int> leftOnLevel = new("LIVES_LEFT_ON_LEVEL_");

    static readonly PerLevel<int> extraOnLevel = new("EXTRA_LIVES_REQUESTED_ON_LEVEL_");

    static GameContext Game => Contexts.sharedInstance.game;

    static int Level => Game.currentLevelMetaData.Level;

    static ILivesOnMainTrackConfig Config => Configs.LivesOnMainTrack;

    public static string LifeCategoryId => Config.LifeCategoryId;

    public static bool IsActive =>
        Config.Enabled
        && LevelService.IsMainTrack
        && LivesFeatureService.IsLifeCategoryActive(LifeCategoryId);

    public static bool HaveRunOut => IsActive && LivesFeatureService.GetLives(LifeCategoryId) < 1;

    public static bool IncludeLivesToCoinMultipliers => Config.IncludeLivesToCoinMultipliers;

    /// <summary>The popup of a golden block also offers lives.</summary>
    public static bool ShouldShowMultiplierWithLives =>
        IsActive && Config.RewardLifeWithGoldenBlocks;

    public static int CalculateTotalGoldenBlockLifeReward(int multiplier) =>
        Math.Max(1, Math.Min(multiplier * Config.GoldenBlockLifeRewardAmount, Config.MaxLives));

    /// <summary>What the player asked for on the present level, for the event log.</summary>
    public static int ExtraLivesOnLevel => extraOnLevel[Level];

    internal static void StartLevel()
    {
        if (!leftOnLevel.Has(Level) || leftOnLevel[Level] < 1)
            FillUp();
        Request(LifeOperation.Set, leftOnLevel[Level]);
    }

    /// <summary>The level is won or begun anew.</summary>
    internal static void FillUp()
    {
        Game.CreateEntity().AddResetLifeRequest(LifeCategoryId);
        leftOnLevel[Level] = Config.MaxLives;
        extraOnLevel[Level] = 0;
    }

    internal static void Lose(int lives)
    {
        var left = LivesFeatureService.GetLives(LifeCategoryId);
        Request(LifeOperation.Subtract, lives);
        leftOnLevel[Level] = Math.Max(0, left - lives);
    }

    /// <summary>Hearts that were won are the player's at once, also if the game ends before they are paid.</summary>
    internal static void Owe(int hearts) =>
        leftOnLevel[Level] += hearts * (LivesFeatureService.IsHalfLives(LifeCategoryId) ? 2 : 1);

    /// <param name="owed">How many of them the player was owed.</param>
    internal static void Pay(int hearts, int owed)
    {
        Owe(hearts - owed);
        Request(LifeOperation.AddFullHearts, hearts);
    }

    /// <summary>A lost level goes on.</summary>
    internal static void GoOn(int hearts)
    {
        extraOnLevel[Level] += LivesFeatureService.GetLives(LifeCategoryId) + hearts;
        Request(LifeOperation.AddFullHearts, hearts);
        LevelService.GoOn();
    }

    static void Request(LifeOperation operation, int amount) =>
        Game.CreateEntity().AddLifeOperationRequest(LifeCategoryId, operation, amount);
}
