using Tormel.Game.Base.Themes;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.Modes.Framework;

namespace Tormel.Game.Features.Modes.Contagion;

/// <summary>
/// Fire breaks out in the pile, and every few taps it takes a step. A burning block can't leave; each one that leaves before
/// is worth coins. Once everything left burns the level is won: nobody loses here.
/// </summary>
sealed class FireMode : GameMode
{
    const string LevelType = "Fire";
    const float BurnDownSeconds = 1;
    const float LongestWait = 0.4f;
    const float CrackleSeconds = 0.95f;

    /// <summary>What each step of the tutorial does: a block that is saved, and those that catch fire.</summary>
    static readonly (Vector3Int? Saved, Vector3Int[] Lit)[] script =
    [
        (new(0, 0, 7), [new(-2, 0, 10)]),
        (null, []),
        (new(-1, 0, 10), []),
        (new(-2, 0, 9), [new(-2, 0, 11), new(-3, 0, 10)]),
    ];

    readonly Group<GameEntity> healthy;
    readonly Group<GameEntity> burning;

    public FireMode(Contexts contexts)
        : base(contexts, "Contagious")
    {
        healthy = Game.GetGroup(
            GameMatcher
                .AllOf(GameMatcher.BlockVolume, GameMatcher.Orientation)
                .NoneOf(GameMatcher.MovedOut, GameMatcher.ContagiousBlock, GameMatcher.Destroyed)
        );
        burning = Game.GetGroup(
            GameMatcher
                .AllOf(GameMatcher.ContagiousBlock)
                .NoneOf(GameMatcher.ContagiousModeBurnDown, GameMatcher.Destroyed)
        );
    }

    static IContagiousModeConfig Config => Configs.ContagiousMode;

    GameModeContext Mode => Contexts.gameMode;

    int Inputs => Game.contagiousModeTotalInputCount.Value;

    /// <summary>The first step comes after twice that many taps: fire needs time to catch.</summary>
    bool IsStep =>
        Config.ContagiousBlockTriggerFrequency is > 0 and var every
        && Inputs > every
        && Inputs % every == 0;

    /// <summary>Golden blocks come as often on the main track as before.</summary>
    protected internal override void OnModeStart()
    {
        // Flames shine at dusk.
        ThemesService.Instance.LevelSky = "fire";
        Scope.OnEnd(static () => ThemesService.Instance.LevelSky = null);
        if (!Game.hasGoldenBlockCurrentFrequency)
            return;
        var own = Game.goldenBlockCurrentFrequency.Frequency;
        Game.ReplaceGoldenBlockCurrentFrequency(Config.GoldenBlockSpawnFrequency);
        Scope.OnEnd(() => Game.ReplaceGoldenBlockCurrentFrequency(own));
    }

    protected internal override void OnLevelStart()
    {
        Game.ReplaceContagiousModeTotalInputCount(0);
        Game.ReplaceContagiousModeCollectedCoinCount(0);
        Game.ReplaceContagiousModeCollectedCoinAmount(0);
        Mode.ReplaceContagiousModeSpawnedOriginBlockCount(0);
        Mode.ReplaceContagiousModeTotalBlockCountAtStart(healthy.Count);
        Crackle();
    }

    /// <summary>One soft sound for all fires, never twice quite the same.</summary>
    void Crackle()
    {
        if (burning.Count > 0)
            Sounds.Play(
                Sound.FireCrackles,
                volume: 0.6f,
                pitch: RandomService.View.Float(0.85f, 1.15f)
            );
        LevelService.Scope.After(CrackleSeconds, Crackle);
    }

    /// <summary>Blocks have left, or were held up.</summary>
    public void Answer(List<GameEntity> tapped)
    {
        foreach (var block in tapped.Where(static block => block.isMovedOut))
            Save(block);
        // A block that can't go anywhere feeds no fire.
        var moved = tapped.Count(static block => block.isMovedOut || block.hasMove);
        if (moved > 0 && !Mode.hasActiveGameModeTutorial)
        {
            Game.ReplaceContagiousModeTotalInputCount(Inputs + moved);
            TryLight();
            var spreads = IsStep && CanGoOn;
            if (spreads)
                Spread();
            // The fire may have closed the last way out.
            if (!CanGoOn)
                BurnDown(burning.GetEntities());
            else if (spreads)
                BurnDown([.. burning.Where(block => HealthyAround(block).Length == 0)]);
        }
        if (healthy.Count == 0)
            LevelService.Win();
    }

    bool CanGoOn => healthy.Any(BlockService.CanLeave);

    void Save(GameEntity block)
    {
        var count = Game.contagiousModeCollectedCoinCount.Value + 1;
        Game.ReplaceContagiousModeCollectedCoinCount(count);
        Game.ReplaceContagiousModeCollectedCoinAmount(count * Config.IncomePerMovedOutBlock);
        Mode.ReplaceTotalGameModeIncome(count * Config.IncomePerMovedOutBlock);
        Game.CreateEntity().AddContagiousModeMovedOutBlockReference(block.entityIndex.Value);
    }

    /// <summary>A new fire breaks out once the last one is over.</summary>
    void TryLight()
    {
        var lit = Mode.contagiousModeSpawnedOriginBlockCount.Value;
        if (
            burning.Count > 0
            || lit >= Config.MaxContagionOriginCount
            || healthy.Count <= Config.MinBlockCountToSpawnOrigin
        )
            return;
        var block = BlockService.FindBlockToReplace(
            Config.InitialPrecisionToFindContagiousBlockCandidate,
            Config.MaxAttemptsToFindContagiousBlockCandidate
        );
        if (block == null || !healthy.Contains(block))
        {
            Log.Warn("Block to replace for contagious block can not be found");
            return;
        }
        Mode.ReplaceContagiousModeSpawnedOriginBlockCount(lit + 1);
        Light(block);
    }

    void Spread()
    {
        if (burning.Count == 0 || healthy.Count <= Config.MinBlockCountToSpread)
            return;
        var sources = burning.GetEntities();
        var near = sources.SelectMany(HealthyAround).Distinct().ToList();
        foreach (var source in sources)
            source.isContagiousModeBrightenUp = true;
        for (var left = Config.MaxSpreadPerTurn; left > 0 && near.Count > 0; left--)
        {
            var next = RandomService.Game.Element(near);
            near.Remove(next);
            Light(next);
        }
    }

    GameEntity[] HealthyAround(GameEntity block) =>
        [.. BlockService.GetNeighboursOfBlock(block, healthy)];

    static void Light(GameEntity block)
    {
        block.isContagiousBlock = true;
        if (block.hasMoveDirection)
            block.RemoveMoveDirection();
        block.ReplaceBlockVolume([.. BlockType.ContagiousBlock.GetLocalVolume()]);
        block.ReplaceBlockType(BlockType.ContagiousBlock);
        BlockAttachment.Create<FireView>(block);
    }

    static void BurnDown(IReadOnlyCollection<GameEntity> blocks)
    {
        foreach (var block in blocks)
        {
            block.isContagiousModeBurnDown = true;
            LevelService.Scope.After(
                RandomService.Game.Float(0, LongestWait) + BurnDownSeconds,
                () => block.isDestroyed = true
            );
        }
    }

    /// <summary>A tapped fire flares up: it can't leave.</summary>
    protected internal override bool TakeTap(GameEntity block) =>
        block.isContagiousModeBrightenUp = block.isContagiousBlock;

    public void FollowTutorial(List<GameModeEntity> steps)
    {
        foreach (var step in steps)
        {
            var (saved, lit) = script[step.gameModeCompletedTutorialStep.Index];
            if (saved is { } cell && Find(cell) is { hasMoveDirection: true } block)
            {
                block.isMovedOut = true;
                BlockService.MoveBlockToDistance(
                    block,
                    BlockService.GetWorldMoveDirection(block),
                    BlockService.MoveOutThreshold
                );
            }
            foreach (var next in lit)
                if (Find(next) is { } caught)
                    Light(caught);
        }
    }

    GameEntity? Find(Vector3Int cell) =>
        BlockService.FindInPlay(cell) is { } block && healthy.Contains(block) ? block : null;

    protected internal override void OnLevelWon()
    {
        BurnDown(burning.GetEntities());
        TrackEnd(
            LevelType,
            "complete",
            ("moves_goal", Mode.contagiousModeTotalBlockCountAtStart.Value),
            ("moves_used", Game.contagiousModeCollectedCoinCount.Value),
            (
                "level_difficult",
                $"{Config.ContagiousBlockTriggerFrequency};{Config.MaxSpreadPerTurn}"
            )
        );
    }
}
