using System.Globalization;
using System.Numerics;
using Tormel.Engine.Maths;
using Tormel.Game.Base.Ui.FlyingIcons;
using Tormel.Game.Base.Ui.Panels;
using Tormel.Game.Base.Ui.Texts;
using Tormel.Game.Base.Wallet;
using Tormel.Scenes;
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
        Assert.Equal(250, Shown(played));

        var changes = World.GetGroup(GameMatcher.CurrencyBalanceChanged);
        World.CollectCurrencyAt(CurrencyService.GoldCurrencyId, new Vector2(540, 900), 500);
        World.CollectCurrency(CurrencyService.GoldCurrencyId, 5);
        Assert.Equal(755, CurrencyService.GetGoldCurrencyBalance());
        Assert.Equal([750, 755], changes.Select(static c => c.currencyBalanceChanged.Amount));
        var before = Icons(played);
        played.Step();
        Assert.Equal(10, Icons(played) - before);
        played.Player.Wait(0.9);
        Assert.Equal(250, Shown(played));
        played.Player.Wait(0.3);
        Assert.InRange(Shown(played), 251, 754);
        played.Player.Wait(1);
        Assert.Equal(755, Shown(played));
        Assert.Equal(before, Icons(played));
        CurrencyService.TryTakeGoldCurrency(55);
        played.Step(2);
        Assert.Equal(700, Shown(played));
    }

    [Fact]
    public void Coins_of_a_popup_that_closes_fly_on_to_the_counter_that_stays()
    {
        var store = PlayedGame.At(0);
        store.SetInt("Tormel.Skin.Progress", 99);
        using var played = new PlayedGame(store);
        Assert.True(played.Player.WaitForLevel());
        var icons = Icons(played);
        Assert.True(played.Player.ClearLevel());
        Assert.True(played.Player.WaitFor(() => CurrencyService.GetGoldCurrencyBalance() > 0));
        Assert.True(played.Player.Press("Continue"));
        played.Player.Wait(0.5);
        Assert.Equal(0, Shown(played));
        played.Player.Wait(2);
        Assert.Equal(CurrencyService.GetGoldCurrencyBalance(), Shown(played));
        Assert.Equal(icons, Icons(played));
    }

    [Theory]
    [InlineData(1.5f, 0.5f)]
    [InlineData(0.5f, 0.5f)]
    [InlineData(0, 0)]
    public void Coins_arrive_whatever_their_times_are_set_to(float duration, float delay)
    {
        using var content = GameHost.CopyTuning();
        content.Tune("currency", coins =>
        {
            coins["FlyingMoneyDuration"] = duration;
            coins["FlyingMoneyDelay"] = delay;
        });
        using var host = GameHost.Start(content: content.Path);
        RandomService.CreateRandomServices(1);
        _ = new UiStage(host);
        foreach (var count in new[] { 1, 10 })
        {
            var landed = 0;
            FlyingIcons.Send("coin", new(540, 900), new Vector2(100, 1800), count, () => landed++);
            Assert.InRange(FlyingIcons.TimeLeft("coin"), 0.3f, 1.5f);
            host.Run(1.6);
            Assert.Equal(count, landed);
        }
    }

    static int Shown(PlayedGame played) =>
        int.Parse(All<Chip>(played).Single().Label.Text, CultureInfo.InvariantCulture);

    static int Icons(PlayedGame played) =>
        All<UiIcon>(played).Count(static i => i.Sprite == "coin");

    static List<T> All<T>(PlayedGame played)
        where T : class
    {
        var found = new List<T>();
        foreach (var root in played.Game.Host.Interface.Roots)
            root.CollectInChildren(found, includeInactive: true);
        return found;
    }
}
