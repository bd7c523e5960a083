using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Entry;
using Tormel.Game.Builder.Experts;
using Tormel.Game.Builder.Links;

namespace Tormel.Game.Builder.Journal;

/// <summary>Gems for a new thing at once; its portrait comes when the player looks at the board, in this visit or the next.</summary>
sealed class DiscoverySystem(Contexts contexts)
    : ReactiveSystem<BrisquellEntity>(contexts.brisquell, BrisquellMatcher.NewDiscovery.Added()),
        IInitializeSystem
{
    const int OpenerOrder = 30;

    static readonly Saved<string[]> waiting = new("Brisquell.Portraits", []);

    double lastFound;

    public void Initialize() =>
        BoardOpeners.Add(
            OpenerOrder,
            () =>
                Host.Current.Clock.UnscaledTime
                    > lastFound + Configs.BrisquellEffects.DiscoveryPopupDelay
                && waiting.Value.Length > 0,
            Introduce
        );

    protected override bool Filter(BrisquellEntity entity) =>
        entity is { hasNewDiscovery: true, isDestroyed: false };

    protected override void Execute(List<BrisquellEntity> entities)
    {
        lastFound = Host.Current.Clock.UnscaledTime;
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
            waiting.Value = [.. waiting.Value, id];
        }
    }

    void Introduce()
    {
        var id = waiting.Value[0];
        waiting.Value = waiting.Value[1..];
        // The game may have changed since it was found.
        if (!contexts.brisquell.configMap.BoardObjectConfigs.ContainsKey(id))
            return;
        Sounds.Play(Configs.BrisquellEffects.CloudUnlockAudio);
        ExpertService.OpenDiscovery(contexts, id);
        contexts.brisquell.Open<DiscoveryPopup>(ModalCategory.ModalPopup).AddVisualAsset(id);
    }
}
