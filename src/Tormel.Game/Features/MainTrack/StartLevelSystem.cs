using Tormel.Game.Base.Games;
using Tormel.Game.Blocks.Camera;
using Tormel.Game.Blocks.Levels.Counters;
using Tormel.Game.Features.MainTrack.Ending;
using Tormel.Game.Features.MainTrack.Reports;
using Tormel.Game.Features.Modes.Framework;

namespace Tormel.Game.Features.MainTrack;

/// <summary>Starts the level that was asked for last and builds it with the layout that is its turn.</summary>
sealed class StartLevelSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.StartLevel.Added()),
        IInitializeSystem
{
    readonly Dictionary<int, RepeatOrder> orders = [];

    public void Initialize()
    {
        if (
            GameSwitcherService.Instance.GetParameter<GameSwitcherStartLevelParameter>() is
            { } wanted
        )
            LevelService.StartLevel(wanted.Level - 1);
        else
            GoOn();
    }

    /// <summary>Goes on where the player stood, also when the game ended without being closed.</summary>
    void GoOn()
    {
        WonLevel.Count();
        // The two counters are saved one step apart.
        contexts.game.ReplaceHighestLevel(
            Math.Min(LevelService.CompletedLevels, LevelService.LevelCount - 1)
        );
        LevelService.StartCurrentLevel();
    }

    protected override bool Filter(GameEntity entity) =>
        entity.hasStartLevel && contexts.game.hasLevelProvider;

    protected override void Execute(List<GameEntity> entities)
    {
        foreach (var request in entities)
            request.isDestroyed = true;
        var level = Math.Max(entities[^1].startLevel.Value, 0);
        GameModeManagementService.MakeWay();
        var lastLayout = LevelService.CurrentLevel;
        LevelService.Begin(
            LevelService.MainTrack,
            Layout(level),
            contexts.game.levelProvider.Value.CreateLevel,
            level
        );
        WonLevel.Forget();
        // Whoever went on before the popup came hasn't got the coins yet.
        LevelEndCoins.Pay(lastLayout, PlayArea.Center);
        contexts.game.isLevelReused = level >= LevelService.LevelCount;
        Tracking.Instance.TrackLevelStart(
            level,
            LevelService.CompletedLevels,
            contexts.game.isLevelReused,
            LevelService.MainTrack,
            Location(entities)
        );
        var starts = contexts.game.totalLevels.Value + 1;
        contexts.game.ReplaceTotalLevels(starts);
        Tracking.Instance.SetFirebaseUserProperty("total_levels", $"{starts}");
    }

    int Layout(int level)
    {
        var layout = Repeated(level);
        return contexts.game is { hasActiveLevelCategory: true, activeLevelCategory.Value: > 0 }
            ? layout + LevelService.GetCategoryStartLevel(contexts.game.activeLevelCategory.Value)
            : layout;
    }

    int Repeated(int level)
    {
        var beyond = level - LevelService.LevelCount;
        if (beyond < 0)
            return level;
        var first = LevelService.CustomRemovedLowerLevels;
        var count = LevelService.LevelCount - first;
        if (count < 1)
            (first, count) = (0, LevelService.LevelCount);
        return CategoryOrder()
            .Layout(beyond / count + 1, beyond % count, first, count, Configs.Level.ShuffleGroups);
    }

    /// <summary>Each category of levels repeats in an order of its own.</summary>
    RepeatOrder CategoryOrder()
    {
        var category = contexts.game.hasActiveLevelCategory
            ? contexts.game.activeLevelCategory.Value
            : -1;
        if (!orders.TryGetValue(category, out var order))
            orders[category] = order = new RepeatOrder();
        return order;
    }

    static string Location(List<GameEntity> requests) =>
        requests.FindLast(request => request.hasStartLevelLocation)?.startLevelLocation.Value
        ?? "main_ui";
}
