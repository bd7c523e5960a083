using Tormel.Engine;
using Tormel.Game;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Ui.Texts;
using Tormel.Game.Base.Wallet;
using Tormel.Game.Builder.Boosts;
using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Links;
using Tormel.Game.Builder.Stamina;
using Tormel.Game.Builder.Store;
using Tormel.Game.Builder.Tickets;
using Tormel.Game.Builder.Upgrades;
using Tormel.Game.Builder.Workers;
using Xunit;

namespace Tormel.Tests.Builder;

/// <summary>
/// Whatever can be bought comes together with its price, or not at all. Each thing is tried with one coin too few, then with
/// the exact price, and the power goes in the moment after.
/// </summary>
public sealed class PurchaseTests
{
    static readonly Dictionary<string, Offer> offers = new()
    {
        ["coins for gems"] = new(Gems, 10, BuyCoins, static () => OpenBoard.Coins >= 300),
        ["tickets"] = new(Gems, 25, BuyTickets, static () => Tickets == 5),
        ["upgrade"] = new(Coins, 200, BuyBank, static () => Bank.upgradeLevel.Value == 1),
        ["boost"] = new(Coins, 600, BuyBoost, static () => Boost.isActive),
        ["stamina"] = Popup<StaminaRefillPopup>(Gems, 10, static () => Stamina == 70),
        ["helper"] = new(
            Gems,
            12,
            static board => AskFor(board, 12, static () => Duplicator.Offer("manual")),
            static () => Duplicator.IsRunning
        ),
        ["two workers"] = Popup<DoubleWorkerOfferPopup>(Puzzle, 300, static () =>
            Builder.isDoubleWorker
        ),
        ["own worker"] = Popup<PermanentWorkerPopup>(Puzzle, 400, static () =>
            Builder.GetGroup(BrisquellMatcher.PermanentWorker).Count == 1
        ),
        ["tickets and gems"] = Popup<TicketOneTimeOfferPopup>(Puzzle, 200, static () =>
            Tickets == 10 && OpenBoard.Gems == 20
        ),
        ["month"] = Popup<HardCurrencyPackOfferPopup>(Puzzle, 400, static () =>
            MonthPack.Status == HardCurrencyPackOfferStatus.Active
        ),
    };

    public static TheoryData<string> Names => [.. offers.Keys];

    static BrisquellContext Builder => OpenBoard.Builder;
    static int Tickets => (int)Builder.GetCurrency(BrisquellCurrencyType.Ticket);
    static int Stamina => (int)Builder.GetCurrency(BrisquellCurrencyType.Stamina);
    static Helper Duplicator => Helpers.Named("duplicator");
    static BrisquellEntity Bank => Builder.GetEntityWithUpgradeType(UpgradeType.Bank)!;

    static BrisquellEntity Boost =>
        Builder.GetEntityWithTemporaryUpgrade(
            Builder.temporaryUpgradeConfigMap.Value.Keys.First()
        )!;

    [Theory, MemberData(nameof(Names))]
    public void It_comes_with_its_price_or_not_at_all(string name)
    {
        var (money, price, buy, isThere) = offers[name];
        using var board = new OpenBoard(board: 1, level: 12);
        Quiet(board);
        Builder.SetCurrency(BrisquellCurrencyType.Ticket, 0);
        Builder.SetCurrency(BrisquellCurrencyType.Stamina, 40);
        (OpenBoard.Coins, OpenBoard.Gems, Wallet) = (0, 0, 0);
        MonthPack.Unlock();

        Have(money, price - 1);
        buy(board);
        Assert.False(isThere());
        Assert.Equal(price - 1, Owned(money));

        Quiet(board);
        Have(money, price);
        buy(board);
        board.Crash();
        Assert.True(isThere());
        Assert.Equal(0, Owned(money));
    }

    [Fact]
    public void The_store_tells_what_there_are_coins_for()
    {
        using var board = new OpenBoard(level: 8);
        var news = new StoreNews(OpenBoard.Contexts);
        (OpenBoard.Coins, OpenBoard.Gems) = (0, 1000);
        board.Game.Step(2);
        Assert.False(news.IsAny);
        OpenBoard.Coins = 5000;
        board.Game.Step(2);
        Assert.True(news is { HasBoost: true, HasUpgrade: true });
        // What has reached its end keeps a price, but can't be bought.
        foreach (var upgrade in Builder.GetGroup(BrisquellMatcher.UpgradeType).GetEntities())
            upgrade.isUpgradeMaxed = true;
        Assert.False(news.HasUpgrade);
    }

    /// <summary>Its popup may never have come: another was open, or the player was beyond its level already.</summary>
    [Theory]
    [InlineData("DoubleWorker.OfferSeen", "Twice the hands", 12)]
    [InlineData("ThirtyDaysHardCurrencyPack.Seen", "A month of gems", 9)]
    public void An_offer_is_in_the_store_from_its_level_on(string seen, string title, int level)
    {
        Assert.False(IsThere(level - 1));
        Assert.True(IsThere(level));

        bool IsThere(int at)
        {
            using var board = new OpenBoard(level: at);
            Quiet(board);
            Host.Current.Store.Delete(seen);
            return IsInStore(board, title);
        }
    }

    static bool IsInStore(OpenBoard board, string title)
    {
        StoreNavigation.Open(OpenBoard.Contexts, StoreUiTab.Offers);
        board.Game.Player.Wait(1);
        // The page is longer than the screen.
        var labels = new List<UiLabel>();
        foreach (var root in board.Game.Game.Host.Interface.Roots)
            root.CollectInChildren(labels);
        return labels.Exists(label => label.Text == title);
    }

    /// <summary>Whoever saves up for it has never seen it open by itself.</summary>
    [Fact]
    public void An_offer_stays_in_the_store_when_its_player_sails_on()
    {
        using var board = new OpenBoard(level: 20);
        Quiet(board);
        Wallet = 0;
        Builder.CreateEntity().isRequestPrestige = true;
        board.Game.Player.Wait(5);
        Quiet(board);
        Assert.Equal(1, Builder.playerLevel.Value);
        Assert.True(IsInStore(board, "A worker of your own"));
    }

    /// <summary>
    /// Whoever comes back at a high level isn't met by all that there is. Each offer opens once, so it waits for the coins; the
    /// first tickets cost none.
    /// </summary>
    [Theory]
    [InlineData(5000, 1, 2, 3)]
    [InlineData(199, 1, 1, 1)]
    [InlineData(200, 1, 2, 2)]
    public void Each_visit_and_each_level_bring_one_offer_that_can_be_paid(
        int coins,
        params int[] seen
    )
    {
        string[] offers =
        [
            "DoubleWorker.OfferSeen",
            "PermanentWorkerPopupShown",
            "TicketPopupFirstTimeSeen",
            "TicketOneTimeOfferSeen",
            "ThirtyDaysHardCurrencyPack.Seen",
        ];
        using var board = new OpenBoard(level: 18);
        Wallet = coins;
        Assert.Equal(seen[0], CountSeen());
        Builder.ReplacePlayerLevel(19);
        Assert.Equal(seen[1], CountSeen());
        board.Return(TimeSpan.FromMinutes(1));
        Wallet = coins;
        Assert.Equal(seen[2], CountSeen());

        int CountSeen()
        {
            for (var i = 0; i < 20; i++)
            {
                board.Game.Player.Wait(0.5);
                board.Game.Player.GoOn();
            }
            return offers.Count(Host.Current.Store.Has);
        }
    }

    [Fact]
    public void A_month_of_gems_can_be_bought_before_its_popup_has_come()
    {
        using var board = new OpenBoard(level: 8);
        Assert.Equal(HardCurrencyPackOfferStatus.Locked, MonthPack.Status);
        Builder.ReplacePlayerLevel(9);
        board.Game.Step(2);
        Assert.Equal(HardCurrencyPackOfferStatus.Unlocked, MonthPack.Status);
    }

    /// <summary>Whoever goes for gems finds the question again.</summary>
    [Fact]
    public void The_question_for_energy_waits_behind_the_store()
    {
        using var board = new OpenBoard(level: 8);
        board.Hand.GoToEvent(Configs.BrisquellEvents.TimedEvents[0].Events[0].Board);
        Quiet(board);
        Builder.SetCurrency(BrisquellCurrencyType.Stamina, 40);
        Builder.SetCurrency(BrisquellCurrencyType.Ticket, 0);
        OpenBoard.Gems = 0;
        AskFor(board, 10, static () => Builder.Open<StaminaRefillPopup>());
        board.Game.Player.Wait(1);
        Assert.True(ModalService.Instance.HasScreen<StoreMainScreen>());
        Assert.False(ModalService.Instance.HasPopup<StaminaRefillPopup>());
        ModalService.Instance.CloseAllScreens();
        board.Game.Player.Wait(1);
        Assert.True(ModalService.Instance.HasPopup<StaminaRefillPopup>());
    }

    [Fact]
    public void A_month_that_has_begun_stays_as_long_as_it_was()
    {
        using var board = new OpenBoard();
        MonthPack.Unlock();
        MonthPack.Begin();
        var saved = Host.Current.Store.GetString("ThirtyDaysHardCurrencyPack.Status");
        Host.Current.Store.SetString(
            "ThirtyDaysHardCurrencyPack.Status",
            saved.Replace("0,0,0,0,0]", "0]", StringComparison.Ordinal)
        );
        Builder.Open<HardCurrencyPackOfferClaimedPopup>();
        board.Game.Player.Wait(1.5);
        Assert.Equal(HardCurrencyPackRewardStatus.Claimed, MonthPack.DayStatus(0));
    }

    [Theory]
    [InlineData(-1, -1)]
    [InlineData(-365, 0)]
    public void A_month_that_began_while_the_clock_was_far_ahead_begins_today(int after, int today)
    {
        using var board = new OpenBoard();
        MonthPack.Unlock();
        MonthPack.Begin();
        board.Return(TimeSpan.FromDays(after));
        Assert.Equal(today, MonthPack.Today);
    }

    sealed record Offer(string Money, int Price, Action<OpenBoard> Buy, Func<bool> IsThere);

    const string Coins = "coins";
    const string Gems = "gems";
    const string Puzzle = "puzzle";

    static int Wallet
    {
        get => CurrencyService.GetGoldCurrencyBalance();
        set => CurrencyService.AddGoldCurrency(value - Wallet);
    }

    static int Owned(string money) =>
        money switch
        {
            Coins => OpenBoard.Coins,
            Gems => OpenBoard.Gems,
            _ => Wallet,
        };

    static void Have(string money, int amount)
    {
        if (money == Coins)
            OpenBoard.Coins = amount;
        else if (money == Gems)
            OpenBoard.Gems = amount;
        else
            Wallet = amount;
    }

    static void Quiet(OpenBoard board)
    {
        for (var i = 0; i < 6; i++)
        {
            board.Game.Player.Wait(0.5);
            board.Game.Player.GoOn();
        }
        Assert.False(ModalService.Instance.HasAnyModalUi);
    }

    static Offer Popup<T>(string money, int price, Func<bool> isThere)
        where T : ModalStageView, new() =>
        new(money, price, board => AskFor(board, price, () => Builder.Open<T>()), isThere);

    /// <summary>Presses the price, as soon as it can be pressed.</summary>
    static void AskFor(OpenBoard board, int price, Action open)
    {
        open();
        board.Game.Player.Wait(1.5);
        board.Game.Player.Press($"{price}", 1);
        board.Game.Step(1);
    }

    static void Step(OpenBoard board, Action ask)
    {
        ask();
        board.Game.Step(1);
    }

    static void BuyCoins(OpenBoard board) =>
        Step(board, static () =>
            Builder
                .CreateEntity()
                .AddRequestStoreSoftCurrencyPurchase(
                    Configs.BrisquellStore.SoftCurrencyShopOptions[0]
                )
        );

    static void BuyTickets(OpenBoard board) =>
        Step(board, static () => Builder.CreateEntity().AddRequestTicketRefill(5, 25));

    static void BuyBank(OpenBoard board) => Step(board, static () => Bank.isRequestUpgrade = true);

    static void BuyBoost(OpenBoard board) =>
        Step(board, static () => Boost.isRequestStoreBoostPurchase = true);
}
