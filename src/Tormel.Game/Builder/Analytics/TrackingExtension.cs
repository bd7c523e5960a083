/*
 * Turns happenings in the builder into calls of the tracker, as extension members on Tracking. The
 * start, currencies and popups are sent as events of their own with named values, while steps of
 * progress go through TrackStep, which puts one text into a shared funnel event. Player level and
 * world are read from the shared context while a method runs, so a caller has to report before it
 * changes them. Nothing is kept here between calls.
 */
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Currencies;

namespace Tormel.Game.Builder.Analytics;

/// <summary>The builder's events for the log.</summary>
public static class TrackingExtension
{
    /// <summary>
    /// Goes out as the "progression" of the start event and as the "key" of each funnel step, so a
    /// change here renames both in the log.
    /// </summary>
    const string Name = "brisquell";

    /// <summary>
    /// Looked up at each use instead of being stored, so the values belong to the context that is
    /// current at the moment of the call.
    /// </summary>
    static BrisquellContext Builder => Contexts.sharedInstance.brisquell;

    extension(Tracking tracking)
    {
        /// <summary>The player has entered.</summary>
        public void TrackLevelStart()
        {
            tracking.Track(
                2,
                "level_start",
                ("level", Builder.playerLevel.Value),
                ("progression", Name),
                ("bql_progress_pit", ProgressPit.Now(withLevel: false))
            );
            // Boards of another type leave the user property as it was, so it keeps the number
            // from the last start on a World board.
            if (Builder.selectedBoard.Type == BoardType.World)
                tracking.SetFirebaseUserProperty(
                    "brisquell_highest_level",
                    $"{ProgressPit.BoardNumber}"
                );
        }

        // Amount and balance are big integers in the game, and CurrencyToLong brings both into the
        // range of a long by the rule for their currency. The balance is taken as the caller
        // passes it; nothing is looked up here.
        public void TrackCurrencyReceived(
            BrisquellCurrencyType type,
            string location,
            string details,
            BigInteger amount,
            BigInteger balance
        ) =>
            tracking.Track(
                "currency_receive",
                ("currency_type", NameOf(type)),
                ("quantity", CurrencyContextExtension.CurrencyToLong(type, amount)),
                ("balance", CurrencyContextExtension.CurrencyToLong(type, balance)),
                ("location", location),
                ("bql_progress_pit", ProgressPit.Now(withLevel: true))
            );

        // The location "dupe" is the one that is rewritten: with details "crate_2" the log gets
        // "board_unlock_duplicate_crate_2". Other locations go out unchanged. The "details" value
        // of the event is filled from boostDetails.
        public void TrackCurrencySpent(
            BrisquellCurrencyType type,
            string location,
            string details,
            BigInteger amount,
            BigInteger balance,
            string boostDetails
        ) =>
            tracking.Track(
                "currency_spend",
                ("currency_type", NameOf(type)),
                ("quantity", CurrencyContextExtension.CurrencyToLong(type, amount)),
                ("balance", CurrencyContextExtension.CurrencyToLong(type, balance)),
                ("location", location == "dupe" ? "board_unlock_duplicate_" + details : location),
                ("details", boostDetails),
                ("bql_progress_pit", ProgressPit.Now(withLevel: true))
            );

        /// <summary>A part of the builder has opened, such as "bql_journal_unlocked".</summary>
        public void TrackUnlocked(string step) => tracking.TrackStep(step);

        // Level 3 on board 2 in world 0 becomes "unlock_cloud_3_2_0". Board and world are those
        // selected when this runs, not arguments.
        public void TrackCloudUnlocked(int level) =>
            tracking.TrackStep(
                $"unlock_cloud_{level}_{ProgressPit.BoardNumber}_{Builder.selectedWorld.Value}"
            );

        // The number goes out as given, whereas the upgrade methods below add one to theirs: 4
        // becomes "map_complete_4".
        public void TrackBoardComplete(int number) => tracking.TrackStep($"map_complete_{number}");

        public void TrackWorldComplete(int number) =>
            tracking.TrackStep($"world_complete_{number}");

        /// <param name="type">The family of the building.</param>
        public void TrackBuildingUpgrade(string type, int level) =>
            tracking.TrackStep($"idle_upgrade_{type}_lvl{level + 1}");

        /// <param name="type">The upgrade, such as "Bank".</param>
        /// <param name="level">What it was before.</param>
        public void TrackTierUpgrade(string type, int level) =>
            tracking.TrackStep($"city_upgrade_{type}_lvl{level + 1}");

        /// <summary>Nobody listens to this one; places that matter call it all the same.</summary>
        /// <param name="reason">What has changed, such as "level_up".</param>
        public void TrackPlayerState(string reason) { }

        /// <param name="type">The family of the thing.</param>
        public void TrackItemDiscovery(string type) =>
            tracking.TrackStep($"discover_{type}_lvl{Builder.playerLevel.Value}");

        // Carries no player level, unlike the discovery of an item, so the step for a worker reads
        // the same at whatever level it is reported.
        public void TrackDiscoverWorker(string name) => tracking.TrackStep("discover_" + name);

        /// <param name="result">What the player did with the popup.</param>
        public void TrackPopupFlow(PopupFlowType type, string itemName, string result) =>
            tracking.Track(
                "popup_flow",
                (
                    "flow_name",
                    type == PopupFlowType.ActiveWorker
                        ? "bql_active_worker"
                        : "bql_item_discovery_" + itemName
                ),
                ("result", result)
            );

        // The step must already hold all that tells it apart from others, since the event has no
        // further values.
        void TrackStep(string step) =>
            tracking.Track("progression_funnel", ("key", Name), ("step", step));
    }

    /// <summary>
    /// The log's names for currencies, kept apart from the names in the enum. A currency without a
    /// name here, such as Stamina, gives an empty text, and its event is still sent.
    /// </summary>
    static string NameOf(BrisquellCurrencyType type) =>
        type switch
        {
            BrisquellCurrencyType.SoftCurrency => "bql_coins",
            BrisquellCurrencyType.HardCurrency => "bql_cash",
            BrisquellCurrencyType.Ticket => "bql_ticket",
            _ => "",
        };
}
