using Tormel.Game.Base.LoadingScreen;
using Tormel.Game.Base.Ui.BackKey;
using Tormel.Game.Base.Ui.Settings;
using Tormel.Game.Blocks.Interface;
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Effects;
using Tormel.Game.Builder.Entry;
using Tormel.Game.Builder.Events;
using Tormel.Game.Builder.Journal;
using Tormel.Game.Builder.Links;
using Tormel.Game.Builder.Orders;
using Tormel.Game.Builder.Panels;
using Tormel.Game.Builder.Stamina;
using Tormel.Game.Builder.Store;
using Tormel.Game.Builder.Worlds;

namespace Tormel.Game.Builder.Stage;

/// <summary>What stands over the board: what the player owns, the ways to other places, and the crate button.</summary>
[ViewAsset("BrisquellGameUi")]
public sealed class BuilderHud
    : UiView,
        IAnyRequestUiEffectListener,
        IAnyRequestBoardLoadingAnimationListener
{
    /// <summary>Buttons look for news once a second.</summary>
    const int FramesBetweenLooks = 60;

    readonly DayGround ground = new();
    readonly List<SideButton> sideButtons = [];
    bool hasLooked;
    readonly Column left = new() { Spacing = 24, Along = Align.Start };
    readonly Column right = new() { Spacing = 24, Along = Align.Start };

    Chip tickets = null!;
    Chip stamina = null!;
    LevelBar level = null!;
    CrateButton crates = null!;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        Scope.Listen<IAnyRequestUiEffectListener>(this);
        Scope.Listen<IAnyRequestBoardLoadingAnimationListener>(this);
        Scope.OnBackKey(GoBack);
        Root.Put(ground);
        PutUp();
        PutDown();
        var place = 0;
        foreach (var button in HudButtons.All)
            Side(place++ % 2 == 0 ? right : left, button);
    }

    void PutUp()
    {
        var store = () => StoreNavigation.Open(Contexts, StoreUiTab.Offers);
        tickets = CurrencyCounter.Create(BrisquellCurrencyType.Ticket, "ticket", 1, store);
        stamina = CurrencyCounter.Create(BrisquellCurrencyType.Stamina, "bolt", 5, () =>
            Contexts.brisquell.Open<StaminaRefillPopup>()
        );
        stamina.Label.Suffix = "/" + Kit.Grouped(Configs.Brisquell.MaxStaminaAmount);
        stamina.PutBelow(new StaminaClock(Contexts.brisquell));
        var owned = Kit.Row(
            CurrencyCounter.Create(BrisquellCurrencyType.SoftCurrency, "coin", 10, store),
            CurrencyCounter.Create(BrisquellCurrencyType.HardCurrency, "gem", 1, store)
        );
        owned.Spacing = 20;
        level = new LevelBar(Contexts);
        var settings = Kit.IconButton("settings", SettingsScreenView.Open);
        var home = Kit.IconButton("blocks", Leave);
        ground.Put(
            owned.On(BuilderSpots.Owned),
            level.On(BuilderSpots.Level),
            new EventPointsBar(Contexts).On(BuilderSpots.EventPoints),
            stamina.On(BuilderSpots.Stamina),
            tickets.On(BuilderSpots.Tickets),
            settings.On(BuilderSpots.Settings),
            home.On(BuilderSpots.Home),
            left.On(BuilderSpots.Left),
            right.On(BuilderSpots.Right)
        );
    }

    void PutDown()
    {
        crates = new CrateButton(Contexts);
        ground.Put(crates);
        Foot(
            280,
            new("map", Localization.KeyBuilderMap, OpenMap)
            {
                IsVisible = IsMapOpen,
                HasNews = () => WorldUnlocks.IsDone(Contexts) && WorldUnlocks.IsNextOpen(Contexts),
            }
        );
        Foot(
            108,
            new("orders", Localization.KeyBuilderOrders, ShowOrder)
            {
                IsVisible = () => Order is OrderStatus.Active or OrderStatus.Completed,
                HasNews = () => Order == OrderStatus.Completed,
            }
        );
        Foot(
            800,
            new("book", Localization.KeyBuilderJournal, OpenJournal)
            {
                IsVisible = () =>
                    Contexts.brisquell.playerLevel.Value
                    >= Configs.Brisquell.DiscoveryMenuUnlockLevel,
            }
        );
        var news = new StoreNews(Contexts);
        var shop = Foot(
            972,
            new("cart", Localization.KeyBuilderShop, () =>
                StoreNavigation.Open(Contexts, StoreUiTab.Boosts)
            )
            {
                IsVisible = () =>
                    Contexts.brisquell.playerLevel.Value >= Configs.Brisquell.ShopMenuUnlockLevel,
                HasNews = () => news.IsAny,
            }
        );
        shop.Put(new ShopHint(Contexts, Scope).At(new(0.5f)));
    }

    SideButton Foot(float x, HudButton button)
    {
        var side = new SideButton(button);
        sideButtons.Add(side);
        ground.Put(side.At(Vector2.Zero, x, 128));
        return side;
    }

    void Side(Column column, HudButton button)
    {
        var side = new SideButton(button);
        sideButtons.Add(side);
        column.Put(side);
    }

    protected override void OnUpdate()
    {
        if (!IsLinked || Contexts.brisquell is not { IsPlayed: true, hasLoadedBoard: true } builder)
            return;
        stamina.Active = builder.loadedBoard.IsEvent;
        tickets.Active = !stamina.Active && builder.GetCurrency(BrisquellCurrencyType.Ticket) > 0;
        level.Refresh();
        crates.Refresh();
        // In a narrow window they stand over the board, and a card there may be below them.
        left.Active = !left.IsBehindCard();
        right.Active = !right.IsBehindCard();
        if (hasLooked && Host.Current.Clock.Frame % FramesBetweenLooks != 0)
            return;
        hasLooked = true;
        foreach (var button in sideButtons)
            button.Refresh();
    }

    OrderStatus Order =>
        Contexts.brisquell.hasLoadedBoard
        && BeaconOrderService.GetBeaconOrderForCurrentBoard(Contexts.brisquell) is { } order
            ? order.beaconOrder.Status
            : OrderStatus.Inactive;

    /// <summary>On the first board there is no way to look back on.</summary>
    bool IsMapOpen() =>
        Contexts.brisquell is { hasLoadedBoard: true, loadedBoard.IsEvent: false }
        && Contexts.brisquell.selectedBoard.Value
            != Configs
                .BrisquellWorld.GetWorld(Contexts.brisquell.selectedWorld.Value)!
                .Sequence[0]
                .SaveKey;

    void OpenMap() => Contexts.brisquell.Open<WorldMainScreenView>();

    void OpenJournal() => Contexts.brisquell.Open<DiscoveryMainScreen>();

    /// <summary>The wonder says what it still needs.</summary>
    void ShowOrder()
    {
        if (BeaconOrderService.FindWonder(Contexts) is not { } wonder)
            return;
        Contexts.brisquell.ReplaceCameraScroll(0);
        wonder.isActivatedBoardObject = true;
    }

    /// <summary>From the board of an event Escape leads where its button "Back" does. Below the clouds nothing is pressed.</summary>
    void GoBack()
    {
        if (CloudSweep.IsOn)
            return;
        if (TimedEventsService.IsOnEventBoard(Contexts))
            TimedEventsService.GoToWorld(Contexts);
        else
            Leave();
    }

    void Leave() =>
        LoadingScreenService.ShowLoadingScreen(Contexts, BrisquellService.Instance.Stop);

    public void OnAnyRequestUiEffect(BrisquellEntity entity, UiEffectType value) =>
        Cheer.Show(ground, value, Contexts.brisquell.playerLevel.Value);

    public void OnAnyRequestBoardLoadingAnimation(BrisquellEntity entity) =>
        CloudSweep.Play(
            Contexts.brisquell is { hasLoadedBoard: true, loadedBoard.Value.IsNight: true }
        );
}
