/*
 * Runs the guessing in a memory challenge as a cycle around the next memory step. When blocks fade
 * in, AskForSequence sets it to None, which makes LayOutSystem let MemorySequence number the
 * blocks and set it to 1. Judge compares a tapped block with it and calls Accept or Refuse. Accept
 * moves it on or, after the last number, sets None again, so that the remaining blocks are
 * numbered anew.
 */
using Tormel.Game.Base.Themes;
using Tormel.Game.Features.Challenges.Levels;

namespace Tormel.Game.Features.Challenges.Memory;

/// <summary>
/// Challenges played from memory: a few blocks show numbers until the first is tapped, and then have to leave in their order.
/// </summary>
sealed class ChallengeMemoryFeature : Feature
{
    readonly GameContext game;
    readonly MemorySequence sequence;
    readonly Group<GameEntity> numbered;

    public ChallengeMemoryFeature(Contexts contexts)
    {
        game = contexts.game;
        sequence = new(contexts);
        // Blocks that are leaving or destroyed may still carry a number and must not keep a
        // sequence open.
        numbered = game.GetGroup(
            GameMatcher
                .AllOf(GameMatcher.MemoryStep)
                .NoneOf(GameMatcher.Destroyed, GameMatcher.MovedOut)
        );
        Add(new LayOutSystem(game, sequence));
        Add(game.On(GameMatcher.Move.Added(), GameMatcher.InvalidMove.Added(), Judge));
        Add(game.On(GameMatcher.CurrentLevel.Added(), Begin));
        Add(game.On(GameMatcher.FadingIn.Added(), AskForSequence));
    }

    void Begin(List<GameEntity> entities)
    {
        // This happens for every level. A step left over would keep AskForSequence from starting a
        // new sequence and let Judge act in levels without memory.
        if (game.hasNextMemoryStep)
            game.RemoveNextMemoryStep();
        if (game.hasClearedMemorySteps)
            game.RemoveClearedMemorySteps();
        if (
            !MemoryService.IsMemoryChallenge
            || ChallengesService.CurrentType != ChallengeType.Memory
        )
            return;
        game.ReplaceCameraBackgroundColorOverwrite(Configs.Tormel.MemoryBackgroundColor);
        // A skin's surroundings would hide the numbers or help to remember them.
        game.ReplaceSkinEnvironmentOverride(null!);
        ThemesService.Instance.LevelSky = "memory";
        LevelService.Scope.OnEnd(ShowUsualSurroundings);
    }

    void ShowUsualSurroundings()
    {
        if (game.hasCameraBackgroundColorOverwrite)
            game.RemoveCameraBackgroundColorOverwrite();
        if (game.hasSkinEnvironmentOverride)
            game.RemoveSkinEnvironmentOverride();
        ThemesService.Instance.LevelSky = null;
    }

    void AskForSequence(List<GameEntity> blocks)
    {
        // The first blocks to fade in start the sequence; for later ones the step exists already
        // and must not be reset.
        if (MemoryService.IsMemoryChallenge && !game.hasNextMemoryStep)
            game.ReplaceNextMemoryStep(MemorySequence.None);
    }

    /// <summary>A tap on a block, whether it leaves or not, is the player's answer.</summary>
    void Judge(List<GameEntity> tapped)
    {
        // Of several blocks tapped together only the first with a step is judged. Blocks outside
        // the sequence hold -1, so while 1 or more is awaited, tapping one is a wrong answer.
        if (
            !game.hasNextMemoryStep
            || !LevelService.IsOpen
            || tapped.Find(static block => block is { hasMemoryStep: true, isDestroyed: false })
                is not { } block
        )
            return;
        // The mark is unique, so the last block has to lose it before another gets it.
        if (game.correctMemoryGuessEntity is { } last)
            last.isCorrectMemoryGuess = false;
        if (block.memoryStep.Value == game.nextMemoryStep.Value)
            Accept(block);
        else
            Refuse(block);
    }

    void Accept(GameEntity block)
    {
        var step = block.memoryStep.Value;
        block.isCorrectMemoryGuess = true;
        // The block gives up its number before the search below, or it would count as one still to
        // come.
        block.RemoveMemoryStep();
        game.isMemoryOrderHidden = true;
        // With numbers 1 to 3, tapping 1 leaves 2 and 3, and 2 is next. After 3 none above 0 is
        // left: a cleared count of 4 becomes 7. It is raised before the new sequence is asked for,
        // because the colours depend on it.
        if (numbered.Any(static other => other.memoryStep.Value > 0))
            game.ReplaceNextMemoryStep(step + 1);
        else
        {
            game.ReplaceClearedMemorySteps(MemoryService.ClearedMemorySteps + step);
            game.ReplaceNextMemoryStep(MemorySequence.None);
        }
    }

    /// <summary>All numbers are seen again.</summary>
    void Refuse(GameEntity block)
    {
        // By this mark MemoryService.ForgiveWrongGuess finds the block that it has to destroy.
        block.isWrongMemoryGuess = block.isWrongTap = true;
        game.isMemoryOrderHidden = false;
        LevelService.LoseIf(static () => true);
    }

    /// <summary>Waits while the player touches a block.</summary>
    sealed class LayOutSystem(GameContext game, MemorySequence sequence)
        : ReactiveSystem<GameEntity>(
            game,
            GameMatcher.NextMemoryStep.Added(),
            GameMatcher.TouchedBlock.Removed()
        )
    {
        /// <summary>
        /// Only the event matters, not its entity; LayOut checks for itself whether it can number
        /// now.
        /// </summary>
        protected override bool Filter(GameEntity entity) => true;

        protected override void Execute(List<GameEntity> entities) => sequence.LayOut();
    }
}
