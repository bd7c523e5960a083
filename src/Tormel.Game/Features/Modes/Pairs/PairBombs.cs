using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Features.Modes.Pairs;

/// <summary>
/// Now and then a block has a bomb with a burning fuse. Matching the block puts it out; if nobody does, the level is lost.
/// </summary>
sealed class PairBombs(Contexts contexts, Group<GameEntity> left)
{
    readonly GameContext game = contexts.game;
    readonly GameModeContext mode = contexts.gameMode;
    PairModeLevelData level = new();
    CountdownTimer fuse = null!;
    GameEntity? bomb;

    static IPairModeConfig Config => Configs.PairMode;

    int Most =>
        level.IsBombBlockCountOverriden ? level.OverrideBombBlockCount : Config.BombCountPerLevel;

    /// <summary>A new level, whose blocks are still to appear.</summary>
    public void Begin(PairModeLevelData level)
    {
        this.level = level;
        bomb = null;
        game.isPairModeBombTimerActive = false;
        mode.isPairModeAllBlocksFadedIn = false;
        mode.ReplacePairModeSpawnedBombBlockCount(0);
        var timer = fuse = new(Config.BombDurationInSeconds, Explode);
        fuse.SetCanTickCustomCondition(() =>
            !mode.hasActiveGameModeTutorial && !game.isLevelComplete && !game.isLevelFailed
        );
        fuse.OnTicked += () => game.ReplacePairModeBombLeftTime(timer.Seconds);
        LevelService.Scope.OnEnd(timer.Destroy);
    }

    public void AllowFirst()
    {
        mode.isPairModeAllBlocksFadedIn = true;
        if (!mode.hasActiveGameModeTutorial)
            TrySpawn();
        else if (PairTutorials.BombCellOf(mode.activeGameModeTutorial.Value) is { } cell)
            Put(BlockService.FindInPlay(cell));
    }

    void TrySpawn()
    {
        if (
            game.isLevelFailed
            || game.isLevelComplete
            || mode.isPairModeBombDebugDisabled
            || mode.isPairModeBombSpawnBlocked
            || !mode.isPairModeAllBlocksFadedIn
            || level.IsBombBlocksDisabled
            || left.Count < Config.MinBlockCountToSpawnBomb
            || bomb != null
            || mode.pairModeSpawnedBombBlockCount.Value >= Most
        )
            return;
        var leaving = BlockService.BlockGroup.Where(static block => block.isPairModeBlockDestroyed);
        if (BlockService.TryGetMostVisibleBlock(out var block, [.. leaving]))
            Put(block);
    }

    void Put(GameEntity? block)
    {
        if (block == null)
            return;
        bomb = block;
        block.isPairModeBombBlock = true;
        mode.ReplacePairModeSpawnedBombBlockCount(mode.pairModeSpawnedBombBlockCount.Value + 1);
        game.ReplacePairModeBombLeftTime(Config.BombDurationInSeconds);
        game.isPairModeBombTimerActive = true;
        fuse.Restart();
    }

    public void Defuse(GameEntity[] matched)
    {
        if (bomb == null || !matched.Contains(bomb))
            return;
        PutOut();
        game.ReplacePairModeBombLeftTime(Config.BombDurationInSeconds);
        LevelService.Scope.After(Config.ReselectBombDelay, TrySpawn, slot: "bomb", unscaled: true);
    }

    void Explode()
    {
        Sounds.Play(Config.ExplosionSound);
        PutOut();
        LevelService.LoseIf(static () => true);
    }

    void PutOut()
    {
        fuse.Stop();
        game.isPairModeBombTimerActive = false;
        bomb!.isPairModeBombBlock = false;
        bomb = null;
    }
}
