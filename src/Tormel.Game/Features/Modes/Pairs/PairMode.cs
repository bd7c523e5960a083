using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.Modes.Framework;

namespace Tormel.Game.Features.Modes.Pairs;

/// <summary>Every block has a picture. Equal ones that are tapped one after the other leave together.</summary>
sealed class PairMode : GameMode
{
    const string LevelType = "Pair";

    readonly Group<GameEntity> selected;
    readonly Group<GameEntity> left;
    readonly PairBombs bombs;

    public PairMode(Contexts contexts)
        : base(contexts, "PairMode")
    {
        selected = Game.GetGroup(
            GameMatcher
                .AllOf(GameMatcher.PairModeSelectedBlock)
                .NoneOf(GameMatcher.Destroyed, GameMatcher.PairModeBlockDestroyed)
        );
        left = Game.GetGroup(
            GameMatcher
                .AllOf(GameMatcher.PairBlock)
                .NoneOf(GameMatcher.Destroyed, GameMatcher.PairModeBlockDestroyed)
        );
        bombs = new(contexts, left);
    }

    static IPairModeConfig Config => Configs.PairMode;

    public override string FailPopup => ViewAssets.NameOf<PairModeLevelFailPopup>();

    protected internal override void OnLevelStart()
    {
        var mode = Contexts.gameMode;
        var level = Config.PairModeLevelDataList[mode.gameModeLoadedLevelId.Value];
        mode.ReplacePairModeBlockMaterial(
            new("rim", RandomService.Game.Element(Config.PairModeBlockColors))
        );
        mode.ReplacePairModeLoadedLevelData(level);
        Deal(level);
        bombs.Begin(level);
        mode.ReplacePairModeClearedBlocksCount(0);
        mode.ReplacePairModeTotalBlocksCount(left.Count);
        TrackStart(LevelType, ("moves_goal", left.Count));
    }

    /// <summary>The same pictures at each try. What a tutorial points at gets the first one.</summary>
    void Deal(PairModeLevelData level)
    {
        var explained = Contexts.gameMode.hasActiveGameModeTutorial
            ? PairTutorials.CellsOf(Contexts.gameMode.activeGameModeTutorial.Value)
            : [];
        var random = new RandomService(level.RandomSeed);
        var blocks = BlockService
            .BlockGroup.GetEntities()
            .OrderBy(block => !explained.Contains(block.orientation.Position))
            .ThenBy(static block => block.creationIndex)
            .ToArray();
        var size = Config.MinimumRequiredBlocksToMatch;
        if (blocks.Length % size != 0)
            Log.Error(
                "Total block count in level is not divisible with MinimumRequiredBlocksToMatch config value at level "
                    + $"{Contexts.gameMode.gameModeLoadedLevelId.Value + 1}!"
            );
        foreach (var (i, group) in blocks.Chunk(size).Index())
        {
            var isExplained = i == 0 && explained.Count > 0;
            var picture = isExplained
                ? level.LevelMaterials[0]
                : random.Element(level.LevelMaterials);
            foreach (var block in group)
            {
                block.isPairBlock = true;
                block.isPairModeTutorialBlock = isExplained;
                block.ReplacePairImageMaterial(picture);
            }
        }
    }

    protected internal override bool TakeTap(GameEntity block)
    {
        if (block is not { isPairBlock: true, isPairModeBlockDestroyed: false })
            return false;
        Press(block);
        return true;
    }

    /// <summary>A second tap takes the choice back.</summary>
    void Press(GameEntity block)
    {
        if (Game.isLevelComplete || Game.isLevelFailed)
            return;
        block.isPairModeSelectedBlock = !block.isPairModeSelectedBlock;
        if (selected.Count < Config.MinimumRequiredBlocksToMatch)
        {
            Sounds.Play(block.isPairModeSelectedBlock ? Sound.BlockLeaves : Sound.Tab);
            return;
        }
        var chosen = selected.GetEntities();
        if (chosen.All(other => other.pairImageMaterial.Value == block.pairImageMaterial.Value))
        {
            Match(chosen);
            return;
        }
        Sounds.Play(Sound.BlockBump);
        foreach (var other in chosen)
        {
            other.isPairModeSelectedBlock = false;
            other.isPairModeInvalidMove = true;
        }
    }

    void Match(GameEntity[] blocks)
    {
        // Each pair a note higher than the last.
        Sounds.Play(
            Config.PairMatchSound,
            step: Contexts.gameMode.pairModeClearedBlocksCount.Value / blocks.Length
        );
        foreach (var block in blocks)
        {
            block.isPairModeSelectedBlock = false;
            block.isPairModeBlockDestroyed = true;
        }
        bombs.Defuse(blocks);
        var mode = Contexts.gameMode;
        mode.ReplacePairModeClearedBlocksCount(
            mode.pairModeClearedBlocksCount.Value + blocks.Length
        );
        if (left.Count == 0)
            LevelService.Win();
    }

    /// <summary>The player has done what the tutorial showed.</summary>
    public void FollowTutorial(List<GameModeEntity> steps)
    {
        foreach (var step in steps)
            if (
                BlockService.FindInPlay(
                    step.gameModeCompletedTutorialStep.WorldReferencePosition
                ) is
                { isPairModeTutorialBlock: true } block
            )
                Press(block);
    }

    public void BeginBombs(List<GameEntity> entities) => bombs.AllowFirst();

    protected internal override void OnModeEnd(GameModeEndType how)
    {
        if (how != GameModeEndType.ForceQuit)
            Report($"{how}".ToLowerInvariant());
    }

    /// <summary>After a short break the level begins anew.</summary>
    public void TryAgain()
    {
        GameModeManagementService.RestartGameMode();
        Report("retry");
    }

    void Report(string result) =>
        TrackEnd(
            LevelType,
            result,
            ("moves_goal", Contexts.gameMode.pairModeTotalBlocksCount.Value),
            ("moves_used", Contexts.gameMode.pairModeClearedBlocksCount.Value)
        );
}
