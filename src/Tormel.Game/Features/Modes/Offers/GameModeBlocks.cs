/*
 * Counts cleared blocks of the main track and, at each step of the saved count, turns a block into
 * a door with its own countdown. Press marks a door as used and, after a delay, Open asks the
 * level opener, which leads to Offer. A declined popup or a finished countdown leads to Leave,
 * which shakes the block, and then to Remove, which makes an end of the door. The block's own
 * flags carry the state between these steps. Initialize must come first, as it sets the opener and
 * the index that Spawn reads.
 */
using Tormel.Game.Blocks.Levels;
using Tormel.Game.Blocks.Levels.Openers;
using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Features.Modes.Offers;

/// <summary>
/// After every few hundred cleared blocks one in sight turns into the door to a mode, another one each time. It stays for a
/// while, and is gone after that or after a tap.
/// </summary>
sealed class GameModeBlocks(Contexts contexts) : IInitializeSystem
{
    /// <summary>
    /// Also the wait before Remove, so that the shake is over when the door goes.
    /// </summary>
    const float ShakeSeconds = 0.3f;

    /// <summary>Degrees by which a block turns while its corners move by a cell.</summary>
    const float DegreesPerCell = 100;

    static readonly Saved<int> cleared = new("GAME_MODE_BLOCKS_MOVED_OUT_BLOCK_COUNT", 0);
    static readonly Saved<int> lastSpawn = new("GAME_MODE_BLOCKS_LAST_SPAWNED_BLOCK_COUNT", 0);

    readonly GameContext game = contexts.game;
    readonly Group<GameEntity> doors = contexts.game.GetGroup(
        GameMatcher.AllOf(GameMatcher.GameModeBlockLinkedBlock).NoneOf(GameMatcher.Destroyed)
    );

    /// <summary>A tap has opened a door.</summary>
    bool isOpen;
    Opener? offer;

    static IGameModeBlocksConfig Config => Configs.GameModeBlocks;

    static GameModeData[] Rotation => Config.GameModeDataVariants[Config.GameModeDataVariant];

    /// <summary>
    /// Only grows; whoever uses it takes it modulo the length of the rotation, which therefore
    /// needs at least one entry.
    /// </summary>
    int LastOffered => game.gameModeBlockLastOfferedModeIndex.Value;

    public void Initialize()
    {
        game.ReplaceGameModeBlockLastOfferedModeIndex(0);
        game.ReplaceGameModeBlocksMovedOutBlocksCount(cleared.Value);
        offer = LevelOpeners.Add(40, () => isOpen, Offer);
    }

    public void Count(List<GameEntity> left)
    {
        // Blocks that leave while one of these holds are not made up for later. Level counts from
        // 0 and ActivationLevel from 1, hence the + 1: an activation level of 10 is met at Level
        // 9.
        if (
            !LevelService.IsMainTrack
            || !Config.Active
            || !Unlocks.Reached(Config.ActivationLevel)
            || game.currentLevelMetaData.Level + 1 < Config.ActivationLevel
            || HasFewMoves
            || BlockService.BlockGroup.Count <= Config.MinBlockAmountToCount
        )
            return;
        var before = cleared.Value;
        cleared.Value += left.Count(static block => !block.isGameModeBlockDestroyed);
        game.ReplaceGameModeBlocksMovedOutBlocksCount(cleared.Value);
        // Both counts are needed because several blocks can leave at once and step over the mark,
        // as from 299 to 301 with a step of 300.
        if (!LevelOpeners.Crossed(before, cleared.Value, Config.BlockCountToMoveToSpawn))
            return;
        lastSpawn.Value = cleared.Value;
        Spawn();
    }

    /// <summary>A level without a limit has moves enough.</summary>
    bool HasFewMoves =>
        game.hasChallengeRemainingMoves
        && game.challengeRemainingMoves.Value - 1 <= Config.MinMovesAmountToCount;

    /// <summary>It looks like the mode that a tap will offer.</summary>
    public void Spawn()
    {
        // With no fitting block there is no door this time, and the count must reach its next step
        // first.
        if (BlockService.FindBlockToReplace(precision: 3, maxAttempts: 5) is not { } block)
            return;
        // The index isn't moved on here but in Offer, so a door that runs out untouched leaves its
        // mode to the next door. With LastOffered 3 and four modes, (3 + 1) % 4 gives entry 0.
        var offered = Rotation[(LastOffered + 1) % Rotation.Length];
        block.isGameModeBlock = true;
        block.hasCustomMoveFunction = true;
        var door = BlockAttachment.Create(block, offered.GameModeBlockAssetReference.Name);
        door.AddGameModeBlockLinkedBlock(block);
        var timer = new CountdownTimer(Config.DurationToDestroyBlock, () => Leave(block));
        door.AddGameModeBlockTimer(timer);
        // The countdown must not outlive the level, since its end reaches for a block of that
        // level.
        LevelService.Scope.OnEnd(timer.Destroy);
        timer.Start();
    }

    /// <summary>
    /// Takes only the first tap on a door: the flag set here turns down the next one, and later
    /// tells Decline which door was used.
    /// </summary>
    public bool Press(GameEntity block)
    {
        if (block is not { isGameModeBlock: true, isGameModeBlockDestroyed: false })
            return false;
        block.isGameModeBlockDestroyed = true;
        // A tap whose offer never got its turn must not open a popup in the next level.
        LevelService.Scope.OnEnd(() => isOpen = false);
        LevelService.Scope.After(Config.AnimationDuration, Open, unscaled: true);
        return true;
    }

    void Open()
    {
        // Must be set before asking, because it is the condition under which the opener makes its
        // offer.
        isOpen = true;
        offer?.Ask();
    }

    void Offer()
    {
        // Lowered at once, so that one tap brings one offer. The index moves on before it is read,
        // which gives the entry that Spawn showed: from 1, the door shows entry 2 and the offer
        // opens entry 2.
        isOpen = false;
        game.ReplaceGameModeBlockLastOfferedModeIndex(LastOffered + 1);
        var mode = Configs.GameModesGlobal.Get(Rotation[LastOffered % Rotation.Length].GameModeId);
        // A mode that hasn't been played yet is offered without a break, whatever its config asks.
        GameModeOffers.Offer(mode.ModeId, PlayedBefore(mode.ModeId).Value && mode.RequireRvToPlay);
    }

    /// <summary>The popup has closed, and no mode begins.</summary>
    public void Decline(List<GameEntity> closed)
    {
        // The popup also goes away when its mode begins; then the door is left as it is.
        if (contexts.gameMode.hasActiveMode)
            return;
        // Doors that haven't been tapped keep their own countdown.
        foreach (var door in doors.GetEntities())
            if (door.gameModeBlockLinkedBlock.Value is { isGameModeBlockDestroyed: true } block)
                LevelService.Scope.After(ShakeSeconds, () => Leave(block), unscaled: true);
    }

    void Leave(GameEntity block)
    {
        // The countdown and a declined offer can both lead here; after Remove the second has
        // nothing left to do.
        if (!block.isGameModeBlock)
            return;
        if (block.hasView)
            Timeline
                .In(LevelService.Scope)
                .Then(
                    Tweens.ShakeRotation(
                        block.view.Value.Node,
                        ShakeSeconds,
                        new(Config.AnimationStrength * DegreesPerCell)
                    )
                );
        LevelService.Scope.After(ShakeSeconds, () => Remove(block));
    }

    void Remove(GameEntity block)
    {
        // Checked again, as two calls of Leave may each have set up a Remove before the first was
        // carried out.
        if (!block.isGameModeBlock)
            return;
        foreach (var door in doors.GetEntities())
            if (door.gameModeBlockLinkedBlock.Value == block)
                door.isDestroyed = true;
        // Nobody has cleared it, so it brings the next door no nearer.
        block.isGameModeBlockDestroyed = Config.DestroyOriginalBlockOnClick;
        // A block that goes with its door keeps the flag set above, so Count passes over it. One
        // that stays has it cleared, and counts once the player clears it.
        if (Config.DestroyOriginalBlockOnClick)
            block.isMovedOut = block.isDestroyed = true;
        else
            block.hasCustomMoveFunction = false;
        block.isGameModeBlock = false;
    }

    /// <summary>
    /// Notes a mode of the current rotation as played however it was started, not only through a
    /// door.
    /// </summary>
    public void NotePlayed(List<GameModeEntity> entities)
    {
        var mode = contexts.gameMode.activeMode.Value;
        if (Array.Exists(Rotation, entry => entry.GameModeId == mode))
            PlayedBefore(mode).Value = true;
    }

    /// <summary>
    /// The state lives under the key, not in the object, so a new one on each call will do.
    /// PairMode gives GAME_MODE_BLOCKS_PAIRMODE_PLAYED_BEFORE; another id would start unplayed.
    /// </summary>
    static Saved<bool> PlayedBefore(string modeId) =>
        new($"GAME_MODE_BLOCKS_{modeId.ToUpperInvariant()}_PLAYED_BEFORE", false);
}
