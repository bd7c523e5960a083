/*
 * Opens, spawns and releases the crates that ask for a break, a ticket or gems. Open marks the
 * crate with cannotExpire and leads to a popup or a video. A break watched or a ticket used ends
 * in Grant, which makes it an ordinary crate; a refusal gives it back its remaining time. TrySpawn
 * brings a crate for gems out of a node, while IsAnyThere and Draw serve spawn rules such as those
 * of RvCrateService.
 */
using System.Globalization;
using Tormel.Game.Builder.Analytics;
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Effects;
using Tormel.Game.Builder.Links;
using Tormel.Game.Builder.Tickets;
using Tormel.Game.Builder.Time;

namespace Tormel.Game.Builder.Crates;

/// <summary>Crates that ask for something before they open: a break or a ticket, or gems.</summary>
sealed class SpecialCrates(Contexts contexts)
{
    readonly BrisquellContext builder = contexts.brisquell;

    public void Open(BrisquellEntity crate)
    {
        // It is being decided on already.
        if (crate.cannotExpire)
            return;
        // This must be set before anything is offered: it turns away a second Open, and IsThere
        // counts the crate as gone without it. Grant and GoOnWaiting clear it.
        crate.cannotExpire = true;
        if (crate.hasPremiumCrate)
            OfferBreak(crate);
        else
            builder
                .Open<IapCratePopup>()
                .AddVisualAsset(crate.entityId.Value.ToString(CultureInfo.InvariantCulture));
    }

    /// <summary>Now and then a crate for gems comes out instead of the next thing.</summary>
    public bool TrySpawn(BrisquellEntity node)
    {
        if (
            !IapCrateService.IsFeatureUnlocked(contexts)
            || !IapCrateService.IsNextSpawn(contexts, node.objectId.Value)
        )
            return false;
        var config = IapCrateService.GetNextCrate(contexts);
        // Without a free cell or a created crate the method ends before IapCrateService.Reset, and
        // the node gives its usual thing.
        if (
            !GridService.TryGetNearestEmptyGridPosition(
                builder,
                node.boardPosition.Value,
                config.Size,
                out var cell
            ) || BoardGenerator.CreateBoardObject(contexts, config.Id, cell) is not { } crate
        )
            return false;
        node.showAnimatedActivation = true;
        crate.AddIapCrate(contexts.TotalSeconds + Configs.Brisquell.IapCrates.Duration);
        // The mark stays until Grant clears it along with the crate's special component.
        crate.isUnsavedObject = true;
        IapCrateService.Reset(contexts);
        // The crate belongs to its new cell already; it only appears to hop there from the node.
        TweenService.Move(
            crate,
            node.brisquellPosition3.Value,
            crate.brisquellPosition3.Value,
            hop: 1.1f
        );
        TapticFeedbackService.Instance.Impact(ImpactFeedback.Medium);
        return true;
    }

    void OfferBreak(BrisquellEntity crate)
    {
        // The answers come later, and Entitas reuses entity objects. The creation index tells this
        // crate from another thing that has taken over the same object.
        var life = crate.creationIndex;
        // A crate that expires at 500 and is opened at 470 has 30 seconds left. If the player
        // declines at 520, GoOnWaiting sets its end to 550.
        var left = crate.premiumCrate.ExpirationTime - contexts.TotalSeconds;
        if (TicketService.HasAny)
            builder
                .Open<ConsumeTicketConfirmationPopup>()
                .AddTicketConfirmationPopupCallback(Choose);
        else
            ShowBreak();

        void Choose(TicketConfirmationPopupCallbackComponent.Result choice)
        {
            // For a ticket, IsThere is asked before TryUse, so that none is used up for a crate
            // that has gone meanwhile.
            if (choice == TicketConfirmationPopupCallbackComponent.Result.RvSelected)
                ShowBreak();
            else if (
                choice == TicketConfirmationPopupCallbackComponent.Result.TicketSelected
                && IsThere()
                && TicketService.TryUse("items_chest", "items_chest")
            )
                Grant(crate);
            else
                GoOnWaiting();
        }

        void ShowBreak() =>
            AdService.Instance.ShowRewardedVideo(
                new AdCallParameters(
                    "brisquell",
                    "bql_premium_crate",
                    "bql_" + crate.objectId.Value
                ),
                watched =>
                {
                    // Even a break watched to its end grants nothing once the crate has gone;
                    // GoOnWaiting then returns without touching the entity.
                    if (!watched || !IsThere())
                    {
                        GoOnWaiting();
                        return;
                    }
                    Grant(crate);
                    Tracking.Instance.TrackPopupFlow(PopupFlowType.ActiveWorker, "", "watch_rv");
                },
                GoOnWaiting
            );

        // The time of the decision doesn't count.
        void GoOnWaiting()
        {
            if (!IsThere())
                return;
            crate.ReplacePremiumCrate(contexts.TotalSeconds + left);
            crate.cannotExpire = false;
        }

        bool IsThere() => crate.IsStill(life) && crate.cannotExpire;
    }

    /// <summary>From now on it is a crate like any other.</summary>
    public static void Grant(BrisquellEntity crate)
    {
        // Entitas throws when a component is removed that isn't there, and a crate usually has
        // just one of the two.
        if (crate.hasPremiumCrate)
            crate.RemovePremiumCrate();
        if (crate.hasIapCrate)
            crate.RemoveIapCrate();
        crate.isUnsavedObject = crate.cannotExpire = false;
        crate.showSparkle = true;
        FlasherService.UseFlash2D(crate);
    }

    /// <summary>There is one of each kind at a time. One under a cloud doesn't count.</summary>
    public static bool IsAnyThere(Contexts contexts, string prefix)
    {
        foreach (
            var thing in contexts.brisquell.GetGroup(
                BrisquellMatcher
                    .AllOf(BrisquellMatcher.ObjectId, BrisquellMatcher.BoardPosition)
                    .NoneOf(BrisquellMatcher.Obscured)
            )
        )
            if (thing.objectId.Value.StartsWith(prefix, StringComparison.Ordinal))
                return true;
        return false;
    }

    /// <summary>From the lower to the upper bound, both included.</summary>
    public static int Draw(Vector2Int range) => RandomService.Game.Int(range.X, range.Y + 1);
}
