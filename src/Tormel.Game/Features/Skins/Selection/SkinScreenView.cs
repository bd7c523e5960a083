using Tormel.Game.Blocks.Skins;
using Tormel.Game.Features.Skins.Reports;
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.Skins.Selection;

/// <summary>All skins, a page for each thing that they dress. Below, coins buy the next one.</summary>
[ViewAsset("SkinScreen"), ViewAsset("Custom SkinScreen"), ViewAsset("Custom SkinScreen NewUI")]
public sealed class SkinScreenView
    : FullScreen,
        IAnySkinCostListener,
        IAnyCurrencyBalanceChangedListener
{
    readonly List<SkinPageView> pages = [];
    readonly UiLabel surprise = Text("", new(54, FontWeight.Black, Tones.Ink));
    readonly UiLabel price = Text("", new(58, FontWeight.Black, Tones.Ink));
    readonly UiIcon coin = Icon("coin", 68);
    Pager pager = null!;
    UiButton unlockRandomMoney = null!;
    UiButton unlockRandomRewarded = null!;
    UiButton getMoney = null!;

    protected override string Title => Localization.KeyTormelMainMenuButtonTitleSkins;

    protected override bool IsOverDock => true;

    SkinPageView Page => pages[pager.Page];

    protected override void Build()
    {
        Tracking.Instance.TrackSkinSelectorButton();
        pages.Clear();
        pages.AddRange(Configs.TormelSkins.SkinPages.Select(page => new SkinPageView(Scope, page)));
        Corner(CoinCounter.Create(88));
        Below(Buttons());
        pager = Pages([
            .. pages.Select(static page =>
                (page.Data.PageIcon, page.Data.LocalizedName, page.Content)
            ),
        ]);
        pager.Turned += _ => ShowPage();
        Arrows();
        Scope.Listen<IAnySkinCostListener>(this);
        Scope.Listen<IAnyCurrencyBalanceChangedListener>(this);
        ShowPage();
    }

    /// <summary>Whoever tried on several skins is heard of now.</summary>
    public override void OnDestroyed(GameEntity entity)
    {
        Contexts.game.CreateEntity().isSkinChangedTrackRequest = true;
        base.OnDestroyed(entity);
    }

    public void OnAnySkinCost(GameEntity entity, string type, int value) => CheckButtonState();

    public void OnAnyCurrencyBalanceChanged(GameEntity entity, string currencyId, int amount) =>
        CheckButtonState();

    Row Buttons()
    {
        unlockRandomMoney = Button(
            () => UnlockRandomSkin(SkinUnlockType.Money),
            UiButtonStyle.Sun,
            surprise,
            coin,
            price
        );
        unlockRandomMoney.WhyNot = () =>
            Page.Locked(SkinUnlockType.Money).Length > 0
                ? Localization.KeyChallengeScreenAvailableTooltip
                : Localization.KeySkinsScreenHowNoneLeft;
        unlockRandomRewarded = Button(
            () =>
                RewardOffer.Ask(
                    unlockRandomRewarded,
                    new AdCallParameters("skin", "skin_unlock_rewarded_random"),
                    () => UnlockRandomSkin(SkinUnlockType.RewardedRandom)
                ),
            UiButtonStyle.Violet,
            Icon("video", 64)
        );
        getMoney = Button(
            () =>
                RewardOffer.Ask(
                    getMoney,
                    new AdCallParameters("skin", RewardOffer.FreeMoney),
                    PayForBreak
                ),
            UiButtonStyle.Light,
            Icon("video", 60),
            Coins(Configs.Skin.AdReward, isGain: true, size: 50)
        );
        getMoney.WhyNot = static () =>
            Localization.Current.SkinsScreenMoneyAgain(
                TimeText.Units(RewardOffer.FreeMoneyWait, most: 1)
            );
        getMoney.Add(
            new Refreshing(() => getMoney.IsEnabled = RewardOffer.IsOpen(RewardOffer.FreeMoney))
        );
        return Row(
            unlockRandomMoney.Sized(696, 140),
            unlockRandomRewarded.Sized(160, 140),
            getMoney.Sized(300, 140)
        );
    }

    void ShowPage()
    {
        unlockRandomMoney.Active = Page.Has(SkinUnlockType.Money);
        unlockRandomRewarded.Active = Page.Has(SkinUnlockType.RewardedRandom);
        getMoney.Active = Page.Has(SkinUnlockType.Money);
        CheckButtonState();
    }

    /// <summary>Also when the price or the purse has changed: a button that can't keep its word must not look as if it could.</summary>
    void CheckButtonState()
    {
        var isLeft = Page.Locked(SkinUnlockType.Money).Length > 0;
        surprise.LocalizeTextKey = isLeft
            ? Localization.KeySkinSelectorUnlockRandomButton
            : Localization.KeySkinSelectorNoneLeft;
        coin.Active = price.Active = isLeft;
        price.LocalizeTextKey = Grouped(Page.Price);
        unlockRandomMoney.IsEnabled =
            isLeft && CurrencyService.GetGoldCurrencyBalance() >= Page.Price;
        unlockRandomRewarded.IsEnabled = Page.Locked(SkinUnlockType.RewardedRandom).Length > 0;
    }

    void PayForBreak()
    {
        var from = getMoney.IsAlive ? getMoney.ScreenRect.Center : default;
        CurrencyService.Pay(Configs.Skin.AdReward, "rewarded_ad", from);
    }

    /// <summary>
    /// The next skin of the page, after some light has jumped about. Coins are taken when the light stands still: whoever
    /// leaves earlier keeps them. A break can't be given back, so its skin is won from the beginning.
    /// </summary>
    void UnlockRandomSkin(SkinUnlockType way)
    {
        var page = Page;
        if (page.Locked(way) is not [var winner, .. var others])
        {
            CheckButtonState();
            return;
        }
        if (way != SkinUnlockType.Money)
            SkinShop.Promise(winner.Skin, Scope);
        if (!IsLinked)
            return;
        IsBusy = true;
        SkinRoulette
            .Spin(
                Scope,
                winner,
                others.Where(cell => page.Scroll.ScreenRect.Contains(cell.ScreenRect.Center)),
                () => page.Scroll.ShowAt(winner)
            )
            .OnComplete(() =>
            {
                IsBusy = false;
                var cost = way == SkinUnlockType.Money ? page.Price : 0;
                if (SkinShop.Buy(winner.Skin, cost, "unlock_skin_random"))
                    Show(winner);
                CheckButtonState();
            });
    }

    static void Show(SkinSelectionBase won)
    {
        if (Configs.Skin.AutoEquipSkins)
            won.ApplySkin();
        won.Celebrate();
    }
}
