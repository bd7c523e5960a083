using Tormel.Game.Blocks.Levels;
using Tormel.Game.Blocks.Levels.Openers;

namespace Tormel.Game.Features.Modes.Offers;

/// <summary>
/// Offers a mode along the main track: from a level on, every few levels, and only once at each. Where something else came
/// first it is offered on one of the next.
/// </summary>
/// <param name="lastLevel">Where it was offered last.</param>
/// <param name="offeredOn">The first level, counted from 0, and how many lie between two; nothing while there is no offer.</param>
sealed class OfferEveryFewLevels(
    string modeId,
    Saved<int> lastLevel,
    Func<(int Start, int Interval)?> offeredOn
) : IInitializeSystem
{
    const int Order = 40;

    /// <summary>Levels between an invitation that comes late and any other: several may have waited.</summary>
    const int Distance = 3;

    static readonly List<Saved<int>> invitations = [];

    /// <summary>Whoever plays an old level again is asked once, not at every attempt.</summary>
    int? askedOn;

    static OfferEveryFewLevels() => Statics.OnReset(invitations.Clear);

    static int Level => Contexts.sharedInstance.game.currentLevelMetaData.Level;

    public void Initialize()
    {
        invitations.Add(lastLevel);
        LevelOpeners.Add(
            Order,
            () =>
                offeredOn() is var (start, interval)
                && Unlocks.Reached(start + 1)
                && Level != lastLevel.Value
                && Level != askedOn
                && LastDue(start, interval) is var due
                && (due == Level || due > lastLevel.Value && IsQuiet),
            () =>
            {
                askedOn = Level;
                lastLevel.Value = Math.Max(Level, lastLevel.Value);
                GameModeOffers.Offer(modeId);
            }
        );
    }

    static bool IsQuiet =>
        invitations.TrueForAll(static last => Math.Abs(Level - last.Value) >= Distance);

    /// <summary>The last level up to the present one on which it was its turn.</summary>
    static int? LastDue(int start, int interval) =>
        Level < start ? null
        : interval > 0 ? Level - (Level - start) % interval
        : start;
}
