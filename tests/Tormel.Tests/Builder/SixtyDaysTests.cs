using Tormel.Engine;
using Tormel.Game;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Builder.Away;
using Tormel.Game.Builder.Boosts;
using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Store;
using Xunit;

namespace Tormel.Tests.Builder;

/// <summary>
/// Somebody who comes every day and takes whatever they can get, as often as they can. Their game is killed now and then,
/// they stay away for a week, and they set their clock back.
/// </summary>
public sealed class SixtyDaysTests
{
    const int CoinsPerHour = 60;

    /// <summary>A visit takes less.</summary>
    const int Visit = 40;

    readonly Random chance = new(23);

    static BrisquellContext Builder => OpenBoard.Builder;
    static DateTime Now => Host.Current.Clock.UtcNow;
    static Helper Steam => Helpers.Named("idle_speedup");

    [Fact, Trait("Category", "Slow")]
    public void Income_boosts_and_offers_come_once()
    {
        using var board = new OpenBoard(level: 12);
        board.Clear();
        OpenBoard.Put("home-1", 0, 0);
        var map = Builder.loadedBoard.Value;
        Builder.CreateEntity().AddBrisquellRequestCampObjectUnlock(map.CampLevelSaveKey);
        GoOn(board);
        var (paidUntil, emptied, lastDay) = (Now, DateTime.MinValue, DateTime.MinValue);
        var gems = OpenBoard.Gems;
        for (var day = 0; day < 60; day++)
        {
            var (left, closed) = (Steam.Boost.Remaining, Now);
            paidUntil = Later(paidUntil, closed);
            board.Return(Absence(day), crashes: chance.Next(3) == 0);

            var minutes = Math.Min(480, (int)(Now - paidUntil).TotalMinutes);
            Assert.Equal(
                (day, minutes < 5 ? 0 : minutes * CoinsPerHour / 60),
                (day, (int)AwayPay.Owed.Value.Amount)
            );
            paidUntil = Later(paidUntil, Now);
            GoOn(board);
            Assert.False(AwayPay.Owed.Exists);

            var rest = Math.Max(0, left - Math.Max(0, (Now - closed).TotalSeconds));
            Assert.InRange(Steam.Boost.Remaining, Math.Max(0, rest - Visit), rest + 1);
            if (!Steam.IsRunning)
                Steam.Grant();

            var worked = (Now - emptied).TotalHours;
            var coins = worked < 1 ? 0 : Math.Min(worked, 4) * 120;
            if (coins > 0)
                emptied = Now;
            Assert.InRange(Camps(board), coins - 2, coins + 3);
            Assert.InRange(Camps(board), 0, 3);

            // Three breaks of 3 gems, and a free pack of 5.
            if (Now.Date > lastDay)
                (gems, lastDay) = (gems + 14, Now.Date);
            TakeGems(board);
            Assert.Equal((day, gems), (day, OpenBoard.Gems));
            gems -= BuyTickets(board);
        }
    }

    TimeSpan Absence(int day) =>
        TimeSpan.FromMinutes(
            day % 9 == 8 ? -chance.Next(1200, 4000)
            : day % 5 == 4 ? chance.Next(1, 9)
            : day % 17 == 16 ? 9000
            : chance.Next(600, 2000)
        ) + TimeSpan.FromSeconds(30);

    static DateTime Later(DateTime one, DateTime other) => one > other ? one : other;

    /// <summary>Closes what has something to say, and takes what it gives.</summary>
    static void GoOn(OpenBoard board)
    {
        for (var quiet = 0; quiet < 3; quiet++)
        {
            board.Game.Player.Wait(0.5);
            if (ModalService.Instance.HasAnyModalUi && board.Game.Player.GoOn())
                quiet = -1;
        }
    }

    static int Camps(OpenBoard board)
    {
        var before = OpenBoard.Coins;
        Builder.CreateEntity().AddBrisquellRequestCampCollection(false, default);
        board.Game.Step(2);
        return OpenBoard.Coins - before;
    }

    static void TakeGems(OpenBoard board)
    {
        var free = Configs.BrisquellStore.IapShopOptions.First(static pack => pack.Price == 0);
        for (var i = 0; i < 5; i++)
        {
            Builder.CreateEntity().isRequestStoreRewardedOfferClaim = true;
            Builder.CreateEntity().AddRequestStoreOfferPurchase(new GemPack(free));
            board.Game.Step(2);
        }
    }

    /// <summary>What it cost. The power may go right after.</summary>
    int BuyTickets(OpenBoard board)
    {
        var (gems, tickets) = (OpenBoard.Gems, Tickets);
        var offer = Configs.BrisquellStore.TicketShopOption;
        Builder.CreateEntity().AddRequestTicketRefill(offer.Amount, offer.Price);
        board.Game.Step(1);
        if (chance.Next(4) == 0)
            board.Return(TimeSpan.Zero, crashes: true);
        GoOn(board);
        var isBought = gems >= offer.Price;
        Assert.Equal(tickets + (isBought ? offer.Amount : 0), Tickets);
        return isBought ? offer.Price : 0;
    }

    static int Tickets => (int)Builder.GetCurrency(BrisquellCurrencyType.Ticket);
}
