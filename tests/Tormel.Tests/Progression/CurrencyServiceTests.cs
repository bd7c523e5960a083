using Tormel.Engine;
using Tormel.Engine.Storage;
using Tormel.Game.Base.Wallet;
using Xunit;

namespace Tormel.Tests.Progression;

public sealed class CurrencyServiceTests : IDisposable
{
    readonly MemoryStore store = new();
    readonly Host host;

    public CurrencyServiceTests() => host = GameHost.Start(store);

    public void Dispose() => host.Dispose();

    [Fact]
    public void Coins_are_taken_only_when_there_are_enough()
    {
        CurrencyService.AddGoldCurrency(40);
        Assert.True(CurrencyService.TryTakeGoldCurrency(30));
        Assert.False(CurrencyService.TryTakeGoldCurrency(30));
        Assert.Equal(10, CurrencyService.GetGoldCurrencyBalance());
        Assert.Equal(30, store.GetInt("Game.CurrencySpent.GC"));
    }

    [Fact]
    public void Amounts_neither_wrap_around_nor_turn_money_about()
    {
        CurrencyService.AddGoldCurrency(2147483640);
        CurrencyService.AddGoldCurrency(10);
        Assert.Equal(int.MaxValue, CurrencyService.GetGoldCurrencyBalance());
        CurrencyService.AddGoldCurrency(-2147483647);
        Assert.Equal(0, CurrencyService.GetGoldCurrencyBalance());
        Assert.Throws<ArgumentOutOfRangeException>(() => CurrencyService.TryTakeGoldCurrency(-5));
        var error = Assert.Throws<KeyNotFoundException>(() => CurrencyService.GetBalance("XX"));
        Assert.Equal("Currency XX not found in wallet", error.Message);
    }

    [Theory]
    [InlineData(30, true, true, 10)]
    [InlineData(30, false, false, 40)]
    [InlineData(50, true, false, 40)]
    public void Nobody_pays_for_nothing(int price, bool anythingLeft, bool isBought, int coinsLeft)
    {
        CurrencyService.AddGoldCurrency(40);
        var owned = 0;
        Assert.Equal(
            isBought,
            CurrencyService.Buy(price, "shop", () => anythingLeft ? () => owned++ : null)
        );
        Assert.Equal(isBought ? 1 : 0, owned);
        Assert.Equal(coinsLeft, CurrencyService.GetGoldCurrencyBalance());
    }

    [Fact]
    public void A_break_multiplies_what_its_place_owes_and_nothing_is_paid_twice()
    {
        Grants.Owe(new("chest", LevelUpRewardType.Coin, 50));
        Grants.Owe(new("chest", LevelUpRewardType.Coin, 4));
        Grants.Owe(new("level_end", LevelUpRewardType.Coin, 7));
        for (var presses = 0; presses < 2; presses++)
            Grants.Pay("chest", default, times: 3);
        Assert.Equal(162, CurrencyService.GetGoldCurrencyBalance());
        Assert.Equal((0, 7), (Grants.Owed("chest"), Grants.Owed("level_end")));
    }

    [Fact]
    public void A_hole_in_the_saved_prizes_keeps_nothing_else_back()
    {
        Grants.Owe(new("chest", LevelUpRewardType.Coin, 50));
        const string Key = "Tormel.PendingPrizes";
        store.SetString(Key, store.GetString(Key).Replace("[", "[null,"));
        Assert.Equal(50, Grants.Owed("chest"));
        Assert.Equal(50, Assert.Single(Grants.TakeAll()).Coins);
    }
}
