namespace Tormel.Game.Features.Skins.Selection;

/// <summary>Has a price of its own.</summary>
sealed class SkinSelectionBuyUnlockView : SkinSelectionOfferView, IAnyCurrencyBalanceChangedListener
{
    int Price => Skin.skinUnlockOrder.Value;

    public SkinSelectionBuyUnlockView(Scope scope, GameEntity skin)
        : base(scope, skin, Kit.Coins(skin.skinUnlockOrder.Value, size: 40))
    {
        scope.Listen<IAnyCurrencyBalanceChangedListener>(this);
        BuyButton.WhyNot = static () => Localization.KeyChallengeScreenAvailableTooltip;
    }

    public override void RefreshView()
    {
        base.RefreshView();
        UpdateCurrency();
    }

    public void OnAnyCurrencyBalanceChanged(GameEntity entity, string currencyId, int amount) =>
        UpdateCurrency();

    void UpdateCurrency() =>
        BuyButton.IsEnabled = CurrencyService.GetGoldCurrencyBalance() >= Price;

    protected override void Take()
    {
        if (!SkinShop.Buy(Skin, Price, "unlock_skin_specific"))
            return;
        ApplySkin();
        Celebrate();
    }
}
