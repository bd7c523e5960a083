/*
 * Runs the camps of finished boards. At start it restores the time of the last collection, puts up
 * the camps and adds their HUD button. After that it answers request components: an upgrade is
 * paid for and raises the level, an unlock puts up a camp, and a collection pays out the coins of
 * all camps together. Levels are saved whenever the camp component is set, the collection time
 * when coins are paid. The amounts and limits come from CampService.
 */
using Tormel.Game.Base.Time;
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Links;
using Tormel.Game.Builder.Orders;
using Tormel.Game.Builder.Stage;
using Tormel.Game.Builder.Time;

namespace Tormel.Game.Builder.Camps;

/// <summary>Finished boards, which go on earning.</summary>
sealed class CampFeature : Feature
{
    /// <summary>
    /// Seconds, on the same clock as TotalSeconds. With nothing saved it is 0, so the elapsed time
    /// is huge and the camps start out full.
    /// </summary>
    static readonly Saved<long> lastCollected = new("CampLastCollected", 0);

    readonly Contexts contexts;

    BrisquellContext Builder => contexts.brisquell;

    public CampFeature(Contexts contexts)
    {
        this.contexts = contexts;
        Add(new AtStart(PutUpCamps));
        Add(Builder.On(BrisquellMatcher.BrisquellRequestCampLevelUpgrade.Added(), Upgrade));
        Add(Builder.On(BrisquellMatcher.BrisquellRequestCampObjectUnlock.Added(), Unlock));
        Add(Builder.On(BrisquellMatcher.BrisquellRequestCampCollection.Added(), Collect));
        Add(Builder.On(BrisquellMatcher.BrisquellCampObject.Added(), Save));
        Add(new CampsFullSystem(contexts));
    }

    void PutUpCamps()
    {
        var now = (long)contexts.TotalSeconds;
        var last = lastCollected.Value;
        // A saved time too far ahead of the clock is replaced by now; otherwise the elapsed time
        // would stay negative and nothing could be collected until the clock caught up.
        Builder.ReplaceBrisquellCampLastCollected(
            last > now + DailyUses.MostDaysAhead * 86400 ? now : last
        );
        // A saved camp comes back whatever its order's status; the status matters just where no
        // save is found.
        foreach (var board in CampService.WorldOf(contexts).Sequence)
            CampService.TryCreateCampObject(
                contexts,
                board,
                unlock: board.GetOrderStatus(contexts) == OrderStatus.Collected
            );
        HudButtons.Add(
            20,
            new("flag", Localization.KeyBuilderCamps, () => Builder.Open<CampMenuView>())
            {
                IsVisible = () => !Configs.BrisquellExperts.ExpertsEnabled && Camps.Count > 0,
                HasNews = () =>
                    Builder.areBrisquellCampsFull || Camps.Any(static camp => camp.isAffordable),
            }
        );
    }

    Group<BrisquellEntity> Camps => Builder.GetGroup(BrisquellMatcher.BrisquellCampObject);

    BoardMapData? BoardOf(string key) =>
        CampService
            .WorldOf(contexts)
            .Sequence.FirstOrDefault(board => board.CampLevelSaveKey == key);

    void Unlock(List<BrisquellEntity> requests)
    {
        // A key that no board of the selected world has is skipped, and TryCreateCampObject leaves
        // a camp that is already up as it is.
        foreach (var request in requests)
            if (BoardOf(request.brisquellRequestCampObjectUnlock.Value) is { } board)
                CampService.TryCreateCampObject(contexts, board, unlock: true);
    }

    void Upgrade(List<BrisquellEntity> camps)
    {
        foreach (var camp in camps)
        {
            // Taken before SetLevel replaces the component, so the event names the level that is
            // left behind.
            var (key, level) = (camp.brisquellCampObject.Key, camp.brisquellCampObject.Level);
            // Paying comes last: a maxed camp or one without a board costs nothing.
            if (
                !camp.isUpgradeMaxed
                && BoardOf(key) is { } board
                && Builder.SpendCurrency(
                    BrisquellCurrencyType.HardCurrency,
                    "camp_upgrade",
                    $"{board.Quest!.TargetId}_{level}",
                    camp.upgradeCost.Value
                )
            )
                CampService.SetLevel(camp, board, level + 1);
        }
    }

    void Collect(List<BrisquellEntity> requests)
    {
        // One collection empties every camp, so the first request of a batch is enough.
        var request = requests[0].brisquellRequestCampCollection;
        // Worked out before the time is replaced below, as it depends on the seconds since the
        // last collection. Zero leaves that time alone, so an early request doesn't start the wait
        // again.
        var coins = CampService.GetCurrentCollectableAmount(contexts);
        if (coins.IsZero)
            return;
        if (request.IsDoubled)
            coins *= 2;
        Builder.ReplaceBrisquellCampLastCollected((long)contexts.TotalSeconds);
        lastCollected.Value = Builder.brisquellCampLastCollected.Value;
        Builder.ReceiveCurrency(BrisquellCurrencyType.SoftCurrency, "camp_building", "", coins);
        Builder.AnimateSoftCurrency(coins, request.Position);
    }

    /// <summary>
    /// SetLevel replaces the component, so new camps and upgrades both come through here.
    /// </summary>
    static void Save(List<BrisquellEntity> camps)
    {
        foreach (var camp in camps)
            SafeJson.Write(
                camp.brisquellCampObject.Key,
                new CampObjectSaveData(camp.brisquellCampObject.Level)
            );
    }

    sealed class CampsFullSystem(Contexts contexts) : IExecuteSystem
    {
        public void Execute() =>
            contexts.brisquell.areBrisquellCampsFull = CampService.IsCampCollectionMaxedOut(
                contexts
            );
    }
}
