using System.Numerics;
using System.Text.Json.Nodes;
using Tormel.Engine.Input;
using Tormel.Engine.Storage;
using Tormel.Game;
using Tormel.Game.Base.Analytics;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Wallet;
using Tormel.Game.Blocks.Skins;
using Tormel.Game.Features.Skins.Collection;
using Xunit;

namespace Tormel.Tests.Skins;

/// <summary>Coins for skins, as a player spends them.</summary>
public sealed class SkinShopTests
{
    const string Surprise = "Surprise me";

    static GameContext World => PlayedGame.World;

    static int Coins
    {
        get => CurrencyService.GetGoldCurrencyBalance();
        set => CurrencyService.AddGoldCurrency(value - Coins);
    }

    static int PriceOf(string type) => World.GetEntityWithSkinCost(type)!.skinCost.Value;

    static string[] Owned =>
        [.. SkinService.GetUnlockedSkins(SkinType.Blocks, SkinUnlockType.Money).Select(s => s.Id)];

    static TrackedEvent[] Events(string name) =>
        [.. EventLog.Instance.Events.Where(told => told.Name == name)];

    static PlayedGame Open(int coins, MemoryStore? store = null)
    {
        var played = new PlayedGame(store ?? PlayedGame.At(10));
        played.Player.WaitForQuietLevel();
        Coins = coins;
        Assert.True(played.Player.Press("Skins"));
        Assert.True(played.Player.WaitFor(static () => ModalService.Instance.HasAnyModalUi));
        played.Player.Wait(1);
        return played;
    }

    [Theory]
    [InlineData("", 100, 225, 350)]
    [InlineData("100, 200, 300", 100, 100, 200, 300, 300)]
    public void The_price_rises_with_each_skin_of_its_kind(string prices, params int[] expected)
    {
        using var content = GameHost.CopyTuning();
        content.Tune("skin", skin => skin["SpecificThemeCost"] = JsonNode.Parse($"[{prices}]"));
        using var played = new PlayedGame(content: content.Path);
        Assert.True(played.Player.WaitForLevel());
        if (prices.Length > 0)
        {
            // Even without the first one nothing is cheaper.
            World.GetEntityWithSkinId("Classic")!.isSkinUnlocked = false;
            played.Step(2);
        }
        foreach (var price in expected)
        {
            Assert.Equal(price, PriceOf(SkinType.Blocks));
            Assert.Equal(100, PriceOf(SkinType.Trails));
            var next = SkinService.GetLockedSkins(SkinType.Blocks, SkinUnlockType.Money)[0];
            SkinService.Unlock(World.GetEntityWithSkinId(next.Id)!);
            played.Step(2);
        }
    }

    [Fact]
    public void Coins_buy_the_next_skin_after_the_light_has_jumped_about()
    {
        using var played = Open(coins: 100);
        Assert.True(played.Player.Press(Surprise));
        played.Player.Wait(1.5);
        Assert.Equal((100, 1), (Coins, Owned.Length));
        // Meanwhile nothing on the screen can be pressed.
        Assert.False(played.Player.Press("Trails", 0.3));
        played.Player.Wait(2.5);
        Assert.Equal(0, Coins);
        Assert.Equal(["Classic", "Wooden"], Owned);
        Assert.True(SkinService.IsSelected(World.GetEntityWithSkinId("Wooden")!));
        // There are no coins left for another one, and the button says so.
        Assert.True(played.Player.Press(Surprise));
        played.Player.Wait(0.5);
        Assert.NotNull(played.Player.FindText("Not enough coins yet. Win some levels first!"));
        var spent = Events("currency_spend").Last();
        Assert.Equal("unlock_skin_random", $"{spent["location"]}");
        Assert.Equal("Wooden", $"{spent["details"]}");
        Assert.Equal("100", $"{Events("skin_unlocked").Last()["cost"]}");
        Assert.Empty(played.Errors);
    }

    /// <summary>What looks as if it could be pressed does something or says why not.</summary>
    [Fact]
    public void Skins_that_are_locked_and_coins_that_were_taken_answer()
    {
        using var played = Open(coins: 0);
        Assert.True(played.Player.Press("Wood"));
        Assert.True(Says("“Surprise me” opens the next of these"));
        Assert.True(played.Player.Press("+25"));
        played.Player.Wait(5);
        Assert.Equal(25, Coins);
        Assert.True(played.Player.Press("+25"));
        Assert.True(Says("More coins in 9m"));
        played.Player.Wait(600);
        Assert.True(played.Player.Press("+25"));
        played.Player.Wait(5);
        Assert.Equal(50, Coins);

        bool Says(string text) =>
            played.Player.WaitFor(() => played.Player.FindText(text) != null, 1);
    }

    [Fact]
    public void Where_none_is_left_the_button_says_so_instead_of_naming_a_price()
    {
        using var played = Open(coins: 5000);
        var left = SkinService.GetLockedSkins(SkinType.Blocks, SkinUnlockType.Money);
        foreach (var skin in left.SkipLast(1))
            SkinService.Unlock(World.GetEntityWithSkinId(skin.Id)!);
        played.Step(2);
        Assert.True(played.Player.Press(Surprise));
        played.Player.Wait(4);
        Assert.Null(played.Player.FindText(Surprise));
        Assert.True(played.Player.Press("Sold out!"));
        Assert.True(
            played.Player.WaitFor(
                () => played.Player.FindText("All yours! Seasons bring more") != null,
                1
            )
        );
        // On the next page there is something to buy.
        Assert.True(played.Player.Press("Trails"));
        Assert.True(played.Player.WaitFor(() => played.Player.FindText(Surprise) != null, 2));
        Assert.Empty(played.Errors);
    }

    [Fact]
    public void A_double_click_buys_one_skin_also_when_no_other_is_in_sight()
    {
        using var played = Open(coins: 2000);
        for (var i = 0; i < 8; i++)
            played.Player.Drag(new(540, 700), new(0, 900));
        played.Player.Wait(1);
        var button = played.Player.FindButton(Surprise)!.Value;
        played.Player.Tap(button);
        played.Player.Tap(button);
        played.Player.Wait(4);
        Assert.Equal((1900, 2), (Coins, Owned.Length));
        Assert.Empty(played.Errors);
    }

    [Fact]
    public void Who_leaves_before_the_light_stands_still_keeps_the_coins()
    {
        using var played = Open(coins: 100);
        Assert.True(played.Player.Press(Surprise));
        played.Player.Wait(1.5);
        played.Game.Host.Keyboard.Press(Key.Escape);
        played.Player.Wait(4);
        Assert.False(ModalService.Instance.HasAnyModalUi);
        Assert.Equal((100, 1), (Coins, Owned.Length));
        // And finds the screen as it was.
        Assert.True(played.Player.Press("Skins"));
        Assert.True(played.Player.Press(Surprise));
        played.Player.Wait(4);
        Assert.Equal((0, 2), (Coins, Owned.Length));
        Assert.Empty(played.Errors);
    }

    [Fact]
    public void Several_skins_tried_on_are_reported_once_with_the_last_one()
    {
        using var played = Open(coins: 0);
        foreach (var id in new[] { "Wooden", "Comic", "Puffy" })
            if (World.GetEntityWithSkinId(id) is { } skin)
                skin.isSkinUnlocked = true;
        played.Step(3);
        var before = Events("skin_selected").Length;
        foreach (var name in new[] { "Wood", "Marshmallow", "Classic" })
        {
            Assert.True(played.Player.Press(name));
            played.Player.Wait(0.5);
        }
        Assert.Equal(before, Events("skin_selected").Length);
        played.Game.Host.Keyboard.Press(Key.Escape);
        played.Player.Wait(1);
        var told = Assert.Single(Events("skin_selected")[before..]);
        Assert.Equal("Blocks_Classic Manual", $"{told["id"]} {told["method"]}");
    }

    /// <summary>
    /// A player who presses whatever is there, closes the screen in the middle and loses power now and then. What was paid and
    /// what came for it always agree.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Nobody_gets_a_skin_without_its_price_or_pays_without_getting_one(int seed)
    {
        const int Start = 5000;
        var random = new Random(seed);
        using var played = Open(Start);
        played.Player.Wait(2);
        for (var i = 0; i < 150; i++)
        {
            var (pointer, place) = (
                played.Game.Host.Pointer,
                new Vector2(random.Next(0, 1080), random.Next(240, 1700))
            );
            switch (random.Next(14))
            {
                case < 4:
                    played.Player.Press(Surprise, 0.1);
                    break;
                case < 10:
                    pointer.Press(place);
                    pointer.Release(place);
                    break;
                case 10:
                    played.Game.Host.Keyboard.Press(Key.Escape);
                    break;
                case 11:
                    played.Crash();
                    played.Player.WaitForQuietLevel();
                    break;
                default:
                    played.Player.Press("Skins", 0.3);
                    break;
            }
            played.Step(random.Next(1, 200));
            Check();
        }
        Assert.True(Start > Coins, "Nothing was ever bought.");
        Assert.Empty(played.Errors);

        void Check()
        {
            // Beside the screen's own break, which pays 25, no coins come in.
            var paid = SkinService
                .GetSkinTypes()
                .Sum(static type =>
                    Enumerable
                        .Range(
                            0,
                            SkinService.GetUnlockedSkins(type, SkinUnlockType.Money).Length - 1
                        )
                        .Sum(static n => 100 + 125 * n)
                );
            var gifts = Coins + paid - Start;
            Assert.True(
                gifts >= 0 && gifts % Configs.Skin.AdReward == 0,
                $"{Coins} coins left, skins for {paid}"
            );
        }
    }
}
