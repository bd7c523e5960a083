using Tormel.Game.Builder.Currencies;

namespace Tormel.Game.Builder.Analytics;

/// <summary>The builder's events for the log.</summary>
public static class TrackingExtension
{
    extension(Tracking tracking)
    {
        public void TrackCurrencyReceived(
            BrisquellCurrencyType type,
            string location,
            string details,
            BigInteger amount,
            BigInteger balance
        ) { }

        public void TrackCurrencySpent(
            BrisquellCurrencyType type,
            string location,
            string details,
            BigInteger amount,
            BigInteger balance,
            string boostDetails
        ) { }

        /// <summary>A part of the builder has opened, such as "bql_journal_unlocked".</summary>
        public void TrackUnlocked(string step) { }

        public void TrackCloudUnlocked(int level) { }

        public void TrackBoardComplete(int number) { }

        public void TrackWorldComplete(int number) { }

        /// <param name="type">The family of the building.</param>
        public void TrackBuildingUpgrade(string type, int level) { }

        /// <param name="reason">What has changed, such as "level_up".</param>
        public void TrackPlayerState(string reason) { }

        /// <param name="type">The family of the thing.</param>
        public void TrackItemDiscovery(string type) { }

        /// <param name="result">What the player did with the popup.</param>
        public void TrackPopupFlow(PopupFlowType type, string itemName, string result) { }
    }
}
