using Tormel.Game.Builder.Links;

namespace Tormel.Game.Builder.Store;

/// <summary>After many full stacks somebody points at the store.</summary>
sealed class StoreOfferSystem(Contexts contexts)
    : ReactiveSystem<BrisquellEntity>(contexts.brisquell, BrisquellMatcher.Evolved.Added())
{
    int left = Configs.BrisquellOffer.StoreOfferPopupFrequency;

    protected override bool Filter(BrisquellEntity entity) => entity.isEvolved;

    protected override void Execute(List<BrisquellEntity> entities)
    {
        if (
            AdService.Instance.AdsDisabled
            || contexts.brisquell.playerLevel.Value
                < Configs.BrisquellOffer.StoreOfferPopupUnlockLevel
            || (left -= entities.Count) > 0
        )
            return;
        left = Configs.BrisquellOffer.StoreOfferPopupFrequency;
        contexts.brisquell.Open<StoreOfferPopup>();
    }
}
