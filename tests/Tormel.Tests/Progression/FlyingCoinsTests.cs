using System.Globalization;
using System.Numerics;
using Tormel.Game.Progression.Wallet;
using Tormel.Game.Ui.Panels;
using Xunit;

namespace Tormel.Tests.Progression;

public sealed class FlyingCoinsTests
{
    static GameContext World => PlayedGame.World;

    [Fact]
    public void Old_coins_come_along_and_new_ones_fly_to_their_counter()
    {
        var store = PlayedGame.At(1);
        store.SetInt("Game.Currency", 250);
        using var played = new PlayedGame(store);
        Assert.True(played.Player.WaitForLevel());
        Assert.Equal(250, store.GetInt("Game.Currency.GC"));
        Assert.False(store.Has("Game.Currency"));
        Assert.Equal(250, Shown());

        var changes = World.GetGroup(GameMatcher.CurrencyBalanceChanged);
        World.CollectCurrencyAt(CurrencyService.GoldCurrencyId, new Vector2(540, 900), 500);
        World.CollectCurrency(CurrencyService.GoldCurrencyId, 5);
        Assert.Equal(755, CurrencyService.GetGoldCurrencyBalance());
        Assert.Equal([750, 755], changes.Select(static c => c.currencyBalanceChanged.Amount));
        var before = Icons();
        played.Step();
        Assert.Equal(10, Icons() - before);
        played.Player.Wait(1);
        Assert.InRange(Shown(), 251, 754);
        played.Player.Wait(1);
        Assert.Equal(755, Shown());
        Assert.Equal(before, Icons());
        CurrencyService.TryTakeGoldCurrency(55);
        played.Step(2);
        Assert.Equal(700, Shown());

        int Shown() => int.Parse(All<Chip>().Single().Label.Text, CultureInfo.InvariantCulture);
        int Icons() => All<Tormel.Game.Ui.Texts.UiIcon>().Count;
        List<T> All<T>()
            where T : class
        {
            var found = new List<T>();
            foreach (var root in played.Game.Host.Interface.Roots)
                root.CollectInChildren(found, includeInactive: true);
            return found;
        }
    }
}
