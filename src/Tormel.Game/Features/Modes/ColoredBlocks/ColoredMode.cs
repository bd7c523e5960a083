using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.Modes.Framework;
using Tormel.Game.Features.Modes.Framework.Levels;

namespace Tormel.Game.Features.Modes.ColoredBlocks;

/// <summary>Won once enough blocks of each colour are out, and lost when the moves are used up before.</summary>
sealed class ColoredMode(Contexts contexts) : GameMode(contexts, "ColoredBlocks")
{
    const string LevelType = "Color";

    public static readonly Saved<int> Level = new("COLOR_MODE_LEVEL_INDEX", 0);
    public static readonly Saved<int> TutorialSeen = new("COLOR_MODE_TUTORIAL_SEEN", 0);

    readonly RepeatOrder order = new();
    readonly Group<GameEntity> objectives = contexts.game.GetGroup(
        GameMatcher.AllOf(GameMatcher.ColorObjective).NoneOf(GameMatcher.Destroyed)
    );
    int limit;

    static IColorModeConfig Config => Configs.ColorMode;

    public override string FailPopup => ViewAssets.NameOf<ColoredModeLevelFailPopup>();

    ColorModeLevelData Data => Game.currentColorModeLevelData.Value;

    protected internal override void OnLevelStart()
    {
        var index = Level.Value;
        var data = Config.ColorModeLevelDataList[FindLevel(index)];
        data.Index = index;
        Game.ReplaceCurrentColorModeLevelData(data, index);
        limit = data.MovementLimit;
        var layout = data.TormelPrefabLevel.Blocks;
        LevelGameModeModuleService.Build(layout);
        Deal(layout, data);
        foreach (var (color, count) in data.ObjectiveDatas)
        {
            var objective = Game.CreateEntity();
            objective.AddColorObjective(color.Color, count);
            objective.isCleanUpWithLevel = true;
        }
        Game.ReplaceColorModeUsedMovesCount(0);
        Game.ReplaceColorModeMoveCount(limit);
        Contexts.gameMode.ReplaceTotalGameModeIncome(
            RandomService.Game.Int(Config.MinReward, Config.MaxReward)
        );
        TrackStart(LevelType, ("move_goal", limit), ("color_object", objectives.Count));
    }

    /// <summary>After the last level the later ones return, shuffled within their groups.</summary>
    int FindLevel(int index)
    {
        var count = Config.ColorModeLevelDataList.Count;
        if (index < count)
            return index;
        var first = Math.Clamp((int)(Config.RemovedLowerLevels * count), 0, count - 1);
        var (pass, position) = Math.DivRem(index - count, count - first);
        return order.Layout(pass + 1, position, first, count - first, Config.ShuffleGroups);
    }

    /// <summary>The same at each try.</summary>
    void Deal(BlockData[] layout, ColorModeLevelData data)
    {
        var colors = data.SavedLevelColorConfig;
        var random = new RandomService(data.RandomSeed);
        Game.ReplaceColorModeRandomService(random);
        for (var i = 0; i < layout.Length; i++)
        {
            var color =
                colors.Count == layout.Length
                    ? colors[i]
                    : random.Element(Config.AllObjectiveColors);
            if (BlockService.FindInPlay(layout[i].Position) is not { } block)
                continue;
            block.ReplaceColorModeBlockColor(color);
            block.ReplaceForcedColor(color.Color);
        }
    }

    public void Count(List<GameEntity> left)
    {
        if (Game.isLevelComplete)
            return;
        foreach (var block in left.Where(static block => block.hasColorModeBlockColor))
            if (
                Game.GetEntityWithColorObjective(block.colorModeBlockColor.Value.Color) is
                { colorObjective: { Count: > 0 } wanted } objective
            )
                objective.ReplaceColorObjective(wanted.Color, wanted.Count - 1);
        if (objectives.Any(static objective => objective.colorObjective.Count > 0))
            return;
        LevelService.Win();
    }

    public void UseMoves(int count)
    {
        if (!LevelService.IsOpen)
            return;
        var used = Game.colorModeUsedMovesCount.Value + count;
        Game.ReplaceColorModeUsedMovesCount(used);
        Game.ReplaceColorModeMoveCount(Math.Max(limit - used, 0));
        if (used >= limit)
            LevelService.LoseIf(() => used >= limit);
    }

    /// <summary>The player goes on with a lost level.</summary>
    public void GoOn()
    {
        limit = Game.colorModeUsedMovesCount.Value + Data.MovementRefillAmount;
        Game.ReplaceColorModeMoveCount(Data.MovementRefillAmount);
    }

    /// <summary>Its coins are owed in this step, so the level counts in the same save.</summary>
    protected internal override void OnLevelWon()
    {
        Report("complete");
        Level.Value++;
    }

    public void Report(string result) =>
        TrackEnd(
            LevelType,
            result,
            ("move_goal", limit),
            ("move_used", Game.colorModeUsedMovesCount.Value),
            ("color_object", objectives.Count),
            ("color_complete", objectives.Count(static one => one.colorObjective.Count < 1))
        );
}
