using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Entry;
using Tormel.Game.Builder.Experts;
using Tormel.Game.Builder.Links;
using Tormel.Game.Ui.Views;

namespace Tormel.Game.Builder.Journal;

/// <summary>Gems for a new thing, and a moment later its portrait.</summary>
sealed class DiscoverySystem(Contexts contexts)
    : ReactiveSystem<BrisquellEntity>(contexts.brisquell, BrisquellMatcher.NewDiscovery.Added())
{
    readonly Queue<string> found = [];

    protected override bool Filter(BrisquellEntity entity) =>
        entity is { hasNewDiscovery: true, isDestroyed: false };

    protected override void Execute(List<BrisquellEntity> entities)
    {
        foreach (var entity in entities)
        {
            var id = entity.newDiscovery.ObjectId;
            entity.isDestroyed = true;
            var reward = contexts.brisquell.configMap.BoardObjectConfigs[id].DiscoveryReward;
            if (reward > 0)
                contexts.brisquell.ReceiveCurrency(
                    BrisquellCurrencyType.HardCurrency,
                    "discovery",
                    id,
                    reward
                );
            found.Enqueue(id);
            IntroduceIn(Configs.BrisquellEffects.DiscoveryPopupDelay);
        }
    }

    void IntroduceIn(double seconds) =>
        BrisquellService.Instance.Scope.After(seconds, Introduce, "portrait", unscaled: true);

    /// <summary>One portrait after another, and none over something that the player is looking at.</summary>
    void Introduce()
    {
        if (found.Count == 0)
            return;
        IntroduceIn(0.4);
        if (ModalService.Instance.HasAnyModalUi)
            return;
        var id = found.Dequeue();
        Sounds.Play(Configs.BrisquellEffects.CloudUnlockAudio);
        ExpertService.OpenDiscovery(contexts, id);
        contexts.brisquell.Open<DiscoveryPopup>(ModalCategory.ModalPopup).AddVisualAsset(id);
    }
}
