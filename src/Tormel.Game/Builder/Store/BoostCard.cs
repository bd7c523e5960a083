using Tormel.Game.Builder.Upgrades;

namespace Tormel.Game.Builder.Store;

/// <summary>A boost for the loaded board. Once it is bought, it makes room.</summary>
sealed class BoostCard : StoreCard
{
    const float GoTime = 0.2f;

    readonly BrisquellEntity boost;
    readonly PriceButton button;
    readonly Action bought;
    bool isGoing;

    /// <param name="bought">Called when it has gone.</param>
    public BoostCard(
        Contexts contexts,
        TemporaryUpgradeConfig config,
        BrisquellEntity boost,
        Action bought
    )
        : this(
            config.GetThing(contexts) is { } thing
                ? Tile(config.GetIconPath(), thing)
                : Tile(config.GetIconPath()),
            config.GetText(contexts),
            boost,
            new(() => boost.isRequestStoreBoostPurchase = true),
            bought
        ) => button.Show(config.Currency, config.GetCost());

    BoostCard(
        Element picture,
        (string Title, string Text) words,
        BrisquellEntity boost,
        PriceButton button,
        Action bought
    )
        : base(picture, words.Title, words.Text, button)
    {
        (this.boost, this.button, this.bought) = (boost, button, bought);
        button.WhyNot = static () => Localization.KeyBuilderStoreShort;
        Add(new Refreshing(Refresh));
    }

    void Refresh()
    {
        button.IsEnabled = boost is { isAffordable: true, isActive: false };
        if (isGoing || !boost.isActive)
            return;
        isGoing = true;
        Timeline
            .In(Host.Current.Scope)
            .Then(Tweens.Scale(this, Vector3.Zero, GoTime).By(Ease.InQuad))
            .OnComplete(() =>
            {
                Destroy();
                bought();
            });
    }
}
