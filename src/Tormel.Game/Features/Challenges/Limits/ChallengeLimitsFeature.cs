/*
 * Gives a challenge its budget when a level becomes current and loses the level when the moves run
 * out. Begin writes the budget to unique components of the game context, where the move and clock
 * systems, Check and NoteScore all find it. ChallengeClockSystem reports the end of the time
 * itself, so Check looks at moves alone. NoteScore turns what is left at completion into the
 * score.
 */
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.Challenges.Levels;

namespace Tormel.Game.Features.Challenges.Limits;

/// <summary>
/// What a challenge is lost by: its moves, its clock or both. Whoever clears the last block with the last move, or in the
/// last moment, has won.
/// </summary>
sealed class ChallengeLimitsFeature : Feature
{
    readonly GameContext game;

    public ChallengeLimitsFeature(Contexts contexts)
    {
        game = contexts.game;
        Add(game.On(GameMatcher.CurrentLevel.Added(), Begin));
        Add(new MadeMovesSystem(contexts));
        Add(new ChallengeClockSystem(contexts));
        // The end of a move triggers the check too. The count may reach 0 while the last move is
        // still under way, and Check then holds back until the flag is removed.
        Add(
            new Reaction<GameEntity>(
                game,
                Check,
                GameMatcher.ChallengeRemainingMoves.Added(),
                GameMatcher.ChallengeRemainingMovesAndTime.Added(),
                GameMatcher.ChallengeMoveInProgress.AddedOrRemoved()
            )
        );
        Add(game.On(GameMatcher.LevelComplete.Added(), NoteScore));
        Add(new AdvertInChallengeSystem(contexts));
    }

    /// <summary>The level can still be lost.</summary>
    internal static bool IsOpen =>
        LevelService.IsOpen
        && !Contexts.sharedInstance.game.isLevelCompleteRequested
        && BlockService.BlockGroup.Count > 0;

    /// <summary>Each start brings the whole budget, and any other level takes it away.</summary>
    void Begin(List<GameEntity> entities)
    {
        // This may be null outside a challenge, so it is read only below a matching type.
        var challenge = ChallengesService.Current;
        var type = ChallengesService.CurrentType;
        // Flags of the level before must not carry over: a clock still marked as started would run
        // before the first tap.
        game.isChallengeMoveInProgress = false;
        game.isChallengeFirstMove = false;
        game.isChallengeTimerStarted = false;
        // Each kind of budget is either written or removed, so at most one is left afterwards.
        // Removing needs the check first, as a component that isn't there can't be removed.
        if (type == ChallengeType.Moves)
            game.ReplaceChallengeRemainingMoves(ChallengesService.GetMoves(challenge!));
        else if (game.hasChallengeRemainingMoves)
            game.RemoveChallengeRemainingMoves();
        if (type == ChallengeType.Time)
            game.ReplaceChallengeRemainingTime(challenge!.challengeTime.Value);
        else if (game.hasChallengeRemainingTime)
            game.RemoveChallengeRemainingTime();
        if (type == ChallengeType.MovesAndTime)
            SetMovesAndTime();
        else if (game.hasChallengeRemainingMovesAndTime)
            game.RemoveChallengeRemainingMovesAndTime();
    }

    void SetMovesAndTime()
    {
        // The budget depends on the blocks present now, so the pile must be in the group before
        // the level becomes current.
        var blocks = BlockService.BlockGroup.Count;
        var difficulty = game.currentDailyChallengeLevel.Difficulty;
        game.ReplaceChallengeRemainingMovesAndTime(
            difficulty.MovesFor(blocks),
            difficulty.SecondsFor(blocks)
        );
    }

    void Check(List<GameEntity> entities)
    {
        if (
            ChallengesService.IsPlaying
            && !game.isChallengeMoveInProgress
            && IsOpen
            && HaveMovesRunOut()
        )
            LevelService.LoseIf(HaveMovesRunOut);
    }

    /// <summary>
    /// A budget that doesn't exist never counts as used up. With moves and time together, only the
    /// moves are looked at.
    /// </summary>
    bool HaveMovesRunOut() =>
        game is { hasChallengeRemainingMoves: true, challengeRemainingMoves.Value: < 1 }
        || game
            is {
                hasChallengeRemainingMovesAndTime: true,
                challengeRemainingMovesAndTime.Moves: < 1
            };

    /// <summary>The best result stays.</summary>
    void NoteScore(List<GameEntity> entities)
    {
        if (ChallengesService.Current is not { } challenge)
            return;
        // Seconds are cut, not rounded: 12.9 left gives 12. Types without a score of their own
        // give -1, which the test below drops, while 0 is a valid first score. With 7 saved, 5
        // changes nothing and 9 replaces it.
        var score = ChallengesService.CurrentType switch
        {
            ChallengeType.Moves => game.challengeRemainingMoves.Value,
            ChallengeType.Time => (int)game.challengeRemainingTime.Value,
            _ => -1,
        };
        if (score >= 0 && (!challenge.hasChallengeScore || challenge.challengeScore.Value < score))
            challenge.ReplaceChallengeScore(score);
    }
}
