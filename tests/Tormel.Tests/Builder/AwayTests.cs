using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Builder.Away;
using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Idle;
using Xunit;

namespace Tormel.Tests.Builder;

/// <summary>What the player finds on coming back.</summary>
public sealed class AwayTests
{
    static BrisquellContext Builder => OpenBoard.Builder;

    [Theory]
    [InlineData(10, 30, 18_000)]
    [InlineData(600, 30, 300)]
    [InlineData(0, 30, 0)]
    public void A_house_earns_its_reward_in_each_interval(int interval, int minutes, int coins) =>
        Assert.Equal(
            coins,
            new IdleObjectLevelConfig(interval, "100", "0", Star: false).GetAwayReward(minutes)
        );

    [Theory]
    [InlineData(4, "", "Collect", 0)]
    [InlineData(30, "30m", "Collect", 30)]
    [InlineData(30, "30m", "x2", 60)]
    [InlineData(90, "1h 30m", "Collect", 90)]
    [InlineData(2000, "8h", "Collect", 480)]
    public void An_absence_is_paid_once(int away, string time, string answer, int coins)
    {
        using var board = new OpenBoard();
        board.Clear();
        OpenBoard.Put("home-1", 0, 0);
        board.Game.Step(3);
        OpenBoard.Coins = 500;
        board.Return(TimeSpan.FromMinutes(away));
        Assert.Equal(coins > 0, ModalService.Instance.HasModal<OfflineEarningsPopup>());
        if (coins > 0)
        {
            Assert.NotNull(board.Game.Player.FindText($"{time} / 8h"));
            // Who closes the game in front of it loses nothing.
            board.Return(TimeSpan.FromMinutes(1), crashes: true);
            var before = OpenBoard.Coins;
            Assert.True(board.Game.Player.Press(answer));
            board.Game.Player.WaitFor(static () => !AwayPay.Owed.Exists, 5);
            // The house has gone on earning in front of the player, too.
            Assert.InRange(OpenBoard.Coins - before, coins, coins + 12);
        }
        board.Return(TimeSpan.FromMinutes(1));
        Assert.False(ModalService.Instance.HasModal<OfflineEarningsPopup>());
    }

    [Fact]
    public void Stamina_comes_back_point_by_point()
    {
        using var board = new OpenBoard();
        Builder.SetCurrency(BrisquellCurrencyType.Stamina, 90);
        board.Game.Step(2);
        board.Return(TimeSpan.FromSeconds(1000));
        Assert.Equal(93, Builder.GetCurrency(BrisquellCurrencyType.Stamina));
        Builder.staminaTimer.Value = 0.5f;
        board.Game.Player.Wait(1);
        Assert.Equal(94, Builder.GetCurrency(BrisquellCurrencyType.Stamina));
        Assert.InRange(Builder.staminaTimer.Value, 299, 300);
        // A clock that is set back takes nothing and gives nothing.
        board.Return(TimeSpan.FromDays(-2));
        Assert.Equal(94, Builder.GetCurrency(BrisquellCurrencyType.Stamina));
        board.Return(TimeSpan.FromDays(3));
        Assert.Equal(100, Builder.GetCurrency(BrisquellCurrencyType.Stamina));
        Assert.False(Builder.hasStaminaTimer);
    }
}
