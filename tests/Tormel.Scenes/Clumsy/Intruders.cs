/*
 * Looks at the open modals on every host update and complains when one of the listed types appears
 * while a modal from the previous look is still open. Creating an instance is enough to start it,
 * as the constructor subscribes to the host.
 */
using Tormel.Engine;
using Tormel.Game.Builder.Away;
using Tormel.Game.Builder.Boosts;
using Tormel.Game.Builder.Deleting;
using Tormel.Game.Builder.Entry;
using Tormel.Game.Builder.Events;
using Tormel.Game.Builder.Journal;
using Tormel.Game.Builder.Tutorial;
using Tormel.Game.Features.BattlePass.Popups;
using Tormel.Game.Features.League.Popups;
using Tormel.Game.Features.Modes.ScavengerHunt;
using Tormel.Game.Features.Progression.Moves;
using Tormel.Game.Features.Skins.Paintballs;
using Tormel.Game.Features.Tutorials.Films;

namespace Tormel.Scenes.Clumsy;

/// <summary>Watches that nothing opens by itself over something that the player is looking at.</summary>
public sealed class Intruders
{
    /// <summary>
    /// Compared with the exact runtime type, so a subclass has to be listed itself.
    /// </summary>
    static readonly HashSet<Type> uncalled =
    [
        typeof(SeasonOverPopup),
        typeof(LastChancePopup),
        typeof(LeaderboardIntroPopupView),
        typeof(LeaderboardLeagueWeekEndPopupView),
        typeof(BrisquellOfferPopup),
        typeof(PaintballsSurfacingScreen),
        typeof(ScavengerHuntIntroPopup),
        typeof(MovesOnMainTrackTutorial),
        typeof(TutorialPopupView),
        typeof(DiscoveryPopup),
        typeof(ObjectDeletionTutorialPopup),
        typeof(BoardNewsPopup),
        typeof(OfflineEarningsPopup),
        typeof(DuplicatorBoostEndResultPopup),
        typeof(TimedEventsRecapPopup),
    ];

    readonly Action<string> complain;
    /// <summary>
    /// Creation indices of the modals open at the last look.
    /// </summary>
    HashSet<int> known = [];

    public Intruders(Host host, Action<string> complain)
    {
        this.complain = complain;
        host.Updated += Look;
    }

    void Look()
    {
        var open = Contexts
            .sharedInstance.game.GetGroup(GameMatcher.ModalCategory)
            .Where(static modal => modal is { isDestroyed: false, hasView: true })
            .ToArray();
        // A modal is new if its index is unknown. Two that appear in the same update don't count
        // against each other, as neither is known yet.
        foreach (var modal in open)
            if (
                !known.Contains(modal.creationIndex)
                && uncalled.Contains(modal.view.Value.GetType())
                && Array.Exists(open, other => known.Contains(other.creationIndex))
            )
                complain($"{modal.view.Value.GetType().Name} opens over something else.");
        // Replaced only after the check, so a modal is reported once and closed ones are
        // forgotten.
        known = [.. open.Select(static modal => modal.creationIndex)];
    }
}
