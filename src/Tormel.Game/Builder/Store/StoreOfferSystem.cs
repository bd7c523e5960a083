using Tormel.Game.Builder.Entry;
using Tormel.Game.Builder.Links;

namespace Tormel.Game.Builder.Store;

/// <summary>After many full stacks somebody points at the store.</summary>
sealed class StoreOfferSystem(Contexts contexts)
    : ReactiveSystem<BrisquellEntity>(contexts.brisquell, BrisquellMatcher.Evolved.Added()),
        IInitializeSystem
{
    int left = Configs.BrisquellOffer.StoreOfferPopupFrequency;

    public void Initialize() => BoardOpeners.Add(50, () => left <= 0, Open);

    protected override bool Filter(BrisquellEntity entity) => entity.isEvolved;

    protected override void Execute(List<BrisquellEntity> entities)
    {
        if (
            !AdService.Instance.AdsDisabled
            && contexts.brisquell.playerLevel.Value
                >= Configs.BrisquellOffer.StoreOfferPopupUnlockLevel
        )
            left -= entities.Count;
    }

    void Open()
    {
        left = Configs.BrisquellOffer.StoreOfferPopupFrequency;
        contexts.brisquell.Open<StoreOfferPopup>();
    }
}
