/*
 * Offers help that fits what ran out in a lost daily challenge: moves, time, both or neither.
 * RanOut reads the game's remaining values twice, first for the title and the label, then again
 * when the help is taken. If neither ran out, the help is a new start.
 */
using Tormel.Game.Features.Challenges.Playing;

namespace Tormel.Game.Features.Challenges.Ending;

/// <summary>The challenge of the day is lost: more of what ran out, or back to the calendar.</summary>
[ViewAsset("Tormel DailyChallengeFailPopup")]
public sealed class DailyChallengeFailPopup : LostChallengePopup
{
    const int MoreMoves = 3;
    const float MoreTime = 15;

    /// <summary>The clock stops a moment before its end.</summary>
    const float NoTime = 0.1f;

    static GameContext Game => Contexts.sharedInstance.game;

    static (bool Moves, bool Time) RanOut =>
        (
            Game.challengeRemainingMovesAndTime.Moves < 1,
            Game.challengeRemainingMovesAndTime.Time <= NoTime
        );

    protected override void Build()
    {
        // The empty reason makes Lost choose the title for an accident.
        var (reason, help) = RanOut switch
        {
            (true, true) => ("MovesAndTime", Localization.KeyChallengeFailPopupReviveMovesAndTime),
            (true, false) => ("Moves", Localization.KeyChallengeFailPopupReviveMoves),
            (false, true) => ("Time", Localization.KeyChallengeFailPopupReviveTime),
            _ => ("", Localization.KeyChallengeFailPopupRetry),
        };
        Lost(
            reason,
            RunningChallenge.Leave,
            Localization.KeyChallengeFailPopupContinue,
            Help,
            help,
            new("challenge", "challenge_fail_retry")
        );
    }

    static void Help()
    {
        var (noMoves, noTime) = RanOut;
        if (!noMoves && !noTime)
        {
            PlayAgain();
            return;
        }
        GoOn();
        var left = Game.challengeRemainingMovesAndTime;
        // Only what ran out is raised, on top of what is left: 0 moves and 20 of time become 3 and
        // 20, while 4 moves and 0.05 of time become 4 and 15.05.
        Game.ReplaceChallengeRemainingMovesAndTime(
            noMoves ? left.Moves + MoreMoves : left.Moves,
            noTime ? left.Time + MoreTime : left.Time
        );
        Game.isChallengeFirstMove = Game.isChallengeTimerStarted = false;
    }
}
