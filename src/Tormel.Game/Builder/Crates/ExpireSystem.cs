/*
 * Removes offers of one kind from the board once their time is up, with a puff where they stood.
 * The kind and the way to read its end time are passed in.
 */
using Tormel.Game.Builder.Effects;
using Tormel.Game.Builder.Time;

namespace Tormel.Game.Builder.Crates;

/// <summary>What is on offer for a while vanishes in the end.</summary>
sealed class ExpireSystem(
    Contexts contexts,
    Matcher<BrisquellEntity> kind,
    Func<BrisquellEntity, long> expirationTime
) : IExecuteSystem
{
    /// <summary>
    /// An offer marked CannotExpire drops out, and returns when the mark goes.
    /// </summary>
    readonly Group<BrisquellEntity> offers = contexts.brisquell.GetGroup(
        BrisquellMatcher
            .AllOf(kind, BrisquellMatcher.BoardPosition)
            .NoneOf(BrisquellMatcher.CannotExpire, BrisquellMatcher.Destroyed)
    );

    public void Execute()
    {
        if (offers.Count == 0)
            return;
        var now = contexts.TotalSeconds;
        foreach (var offer in offers)
        {
            // An end time equal to now has already run out.
            if (expirationTime(offer) > now)
                continue;
            BoardEffects.Play(BoardEffects.Poof, offer.brisquellPosition3.Value);
            offer.LeaveBoard(contexts.brisquell);
        }
    }
}
