using System.Numerics;
using Tormel.Engine.Input;
using Tormel.Game.Base.Analytics;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Wallet;
using Tormel.Game.Blocks.Interface;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.Skins.Paintballs;
using Tormel.Tests.Progression;
using Xunit;

namespace Tormel.Tests.Skins;

/// <summary>Paint from the levels and the little worlds that it fills.</summary>
public sealed class PaintTests
{
    const string Hold = "Hold to paint";

    const string Prices = """
        {
          "Paintballs_UnlockLevel": 10,
          "Paintballs_AllObjectPrices": "20,10;10;10",
          "Paintballs_AllDioramaCoinRewards": "10,20,30;40;50"
        }
        """;

    readonly List<(string Name, Dictionary<string, string> Values)> events = [];

    static GameContext World => PlayedGame.World;

    static int Paint => CurrencyService.GetBalance("paintballs");

    static int Coins => CurrencyService.GetGoldCurrencyBalance();

    static int Building => World.paintballsCurrentItemIndex.Value;

    PlayedGame Start(
        int paint = 0,
        int buildings = 0,
        int level = 20,
        int diorama = 0,
        int fill = 0,
        bool isNew = false
    )
    {
        var played = SmallLevel.At(
            level,
            store =>
            {
                store.SetInt("PaintballsTutorialFinished", isNew ? -1 : 1);
                store.SetInt("Paintballs.Introduced", isNew ? 0 : 1);
                store.SetInt("PaintballsCurrentDiorama{0}", diorama);
                store.SetInt($"PaintballsIndex{diorama}", buildings);
                store.SetInt($"PaintballsCurrentFill{diorama}", fill);
                store.SetInt("Game.Currency.paintballs", paint);
            },
            Prices
        );
        HearEvents();
        return played;
    }

    void HearEvents() =>
        Tracking.Instance.FirebaseEventLogged += (name, values) =>
            events.Add(
                (
                    name,
                    values.ToDictionary(
                        static value => value.ParameterName,
                        static value =>
                            value.ValueType == ParameterDataType.Long
                                ? $"{value.LongValue}"
                                : value.StringValue
                    )
                )
            );

    static void Open(PlayedGame played)
    {
        PaintballsScreen.Open(World);
        played.Player.Wait(1);
    }

    static void HoldFor(PlayedGame played, double seconds)
    {
        if (played.Player.FindButton(Hold) is not { } button)
            return;
        var pointer = played.Game.Host.Pointer;
        pointer.Press(button);
        played.Player.Wait(seconds);
        pointer.Release(button);
        played.Player.Wait(0.1);
    }

    static bool CollectCoins(PlayedGame played) =>
        played.Player.WaitFor(static () =>
            ModalService.Instance.HasPopup<PaintballsObjectFilledOverlay>()
        ) && played.Player.WaitFor(() => played.Player.GoOn());

    [Fact]
    public void A_held_button_lets_as_much_flow_as_its_times_say()
    {
        var hose = new PaintHose(fillTime: 2, longestPause: 0.5f);
        Assert.Equal(1, hose.Flow(0.5f, balance: 50, building: 0, price: 10, left: 10));
        Assert.Equal(3, hose.Flow(0.5f, 49, 0, 10, 9));
        Assert.Equal(0, hose.Flow(0.05f, 46, 0, 10, 6));
        Assert.Equal(4, hose.Flow(5, 4, 0, 10, 6));
        Assert.Equal((50, 0), hose.Stop(0));
        Assert.Null(hose.Stop(0));
    }

    [Theory]
    [InlineData(8, 0)]
    [InlineData(9, 3)]
    public void Blocks_bring_paint_from_a_level_on(int completed, int paint)
    {
        using var played = Start(level: completed);
        played.ClearUntil(0);
        played.Step(2);
        Assert.Equal(paint, Paint);
    }

    [Fact]
    public void The_event_log_hears_of_paint_in_portions()
    {
        using var played = Start();
        PaintballsSaves.Unreported.Value = 22;
        played.ClearUntil(1);
        played.Step(2);
        Assert.DoesNotContain(events, static e => e.Name == "currency_receive");
        played.ClearUntil(0);
        played.Step(2);
        var received = events.Find(static e => e.Name == "currency_receive").Values;
        Assert.Equal(("25", "paintcubes"), (received["amount"], received["currency_type"]));
        Assert.Equal(0, PaintballsSaves.Unreported.Value);
    }

    [Fact]
    public void Blocks_that_leave_together_are_one_portion()
    {
        using var played = new PlayedGame(PlayedGame.At(60), Prices);
        Assert.True(played.Player.WaitForLevel());
        HearEvents();
        PaintballsSaves.Unreported.Value = 0;
        var paint = Paint;
        foreach (var block in BlockService.BlockGroup.Take(30).ToArray())
            block.isMovedOut = true;
        played.Step();
        Assert.Equal(paint + 30, Paint);
        Assert.Equal(
            "30",
            events.Single(static e => e.Name == "currency_receive").Values["amount"]
        );
    }

    [Fact]
    public void A_full_building_pays_and_the_next_one_takes_paint()
    {
        using var played = Start(paint: 27);
        Open(played);
        HoldFor(played, 4);
        Assert.Equal((1, 7, 0), (Building, Paint, Coins));
        var painted = events.Find(static e => e.Name == "meta_item_paint").Values;
        Assert.Equal(("20", "1"), (painted["cubes_spend"], painted["item_order"]));
        Assert.True(CollectCoins(played));
        played.Player.Wait(1);
        Assert.Equal(20, Coins);
        HoldFor(played, 4);
        Assert.Equal((1, 0, 7), (Building, Paint, World.paintballsCurrentFillAmount.Value));
        Assert.True(played.Player.Press("Get more paint"));
        played.Player.Wait(1);
        Assert.False(ModalService.Instance.HasAnyModalUi);
        Assert.Empty(played.Errors);
    }

    [Fact]
    public void A_key_that_is_held_paints_as_well()
    {
        using var played = Start(paint: 15);
        Open(played);
        var keys = played.Game.Host.Keyboard;
        keys.Press(Key.Tab);
        played.Step();
        keys.Release(Key.Tab);
        keys.Press(Key.Space);
        played.Player.Wait(0.4);
        Assert.InRange(Paint, 1, 14);
        keys.Release(Key.Space);
        played.Player.Wait(0.1);
        var left = Paint;
        played.Player.Wait(1);
        Assert.Equal(left, Paint);
    }

    [Fact]
    public void A_full_world_leads_to_the_next_and_no_further()
    {
        using var played = Start(paint: 100, buildings: 5);
        Open(played);
        HoldFor(played, 4);
        Assert.True(CollectCoins(played));
        Assert.True(played.Player.Press("Next world"));
        played.Player.Wait(1);
        Assert.Equal(30, Coins);
        Assert.Equal((1, 1, 0), (World.paintballCurrentCategoryIndex.Value, Shown, Building));
        var middle = new Vector2(540, 1000);
        played.Player.Drag(middle, new(-400, 0));
        Assert.Equal(1, Shown);
        played.Player.Drag(middle, new(400, 100));
        Assert.Equal(0, Shown);
        played.Player.Drag(middle, new(100, 400));
        Assert.Equal(0, Shown);
        played.Restart();
        Assert.True(played.Player.WaitForLevel());
        Assert.Equal(1, World.paintballCurrentCategoryIndex.Value);
    }

    /// <summary>However many notches it turns at once.</summary>
    [Fact]
    public void The_wheel_leads_to_the_world_before()
    {
        using var played = Start(diorama: 2);
        Open(played);
        var mouse = played.Game.Host.Pointer;
        mouse.Move(new(540, 1000));
        for (var notch = 0; notch < 3; notch++)
        {
            mouse.Turn(1);
            played.Step(3);
        }
        Assert.Equal(1, Shown);
    }

    [Fact]
    public void Who_closes_the_game_over_a_full_world_collects_for_the_next()
    {
        using var played = Start(paint: 10, buildings: 5);
        Open(played);
        HoldFor(played, 4);
        Assert.True(MainScreen.Get(Place.Dioramas)!.HasNews());
        played.Restart();
        Assert.True(played.Player.WaitForLevel());
        Assert.Equal((1, 0), (World.paintballCurrentCategoryIndex.Value, Building));
        PlayedGame.ClickFreeBlock();
        played.Player.Wait(1);
        Assert.Equal(1, Paint);
    }

    static int Shown => World.paintballShownCategoryIndex.Value;

    [Fact]
    public void A_player_who_is_on_the_way_to_the_builder_hears_of_the_first_paint_when_back()
    {
        using var played = Start(paint: 9, isNew: true);
        World.isLoadingScreenActive = true;
        played.ClearUntil(2);
        played.Step(2);
        Assert.False(ModalService.Instance.HasAnyModalUi);
        World.isLoadingScreenActive = false;
        Assert.True(played.Player.Press("Let’s paint!"));
    }

    [Fact]
    public void The_first_ten_drops_lead_there_and_two_presses_explain_it()
    {
        using var played = Start(paint: 8, isNew: true);
        Assert.False(MainScreen.IsOpen(Place.Dioramas));
        played.ClearUntil(2);
        played.Step(2);
        Assert.False(ModalService.Instance.HasAnyModalUi);
        played.ClearUntil(1);
        Assert.True(played.Player.Press("Let’s paint!"));
        Assert.True(MainScreen.IsOpen(Place.Dioramas));
        Assert.True(
            played.Player.WaitFor(static () =>
                ModalService.Instance.HasPopup<PaintballsTutorialScreen>()
            )
        );
        played.Player.Wait(1);
        played.Player.Tap(new(100, 900));
        Assert.False(World.isPaintballsTutorialFinished);
        // The lesson says what to do, and whoever does it needn't do it twice.
        var button = played.Player.FindText(Hold)!.ScreenRect.Center;
        played.Game.Host.Pointer.Press(button);
        played.Player.Wait(2);
        played.Game.Host.Pointer.Release(button);
        played.Player.Wait(0.1);
        Assert.True(World.isPaintballsTutorialFinished);
        Assert.Equal(0, Paint);
        played.Restart();
        Assert.True(played.Player.WaitForLevel());
        Assert.True(World.isPaintballsTutorialFinished);
        Assert.Empty(played.Errors);
    }

    [Fact]
    public void After_the_lesson_paint_flows_only_from_the_button()
    {
        using var played = Start(paint: 100, isNew: true);
        Open(played);
        played.Player.Tap(new(100, 900));
        played.Player.Wait(0.5);
        Press(played.Player.FindText(Hold)!.ScreenRect.Center);
        var left = Paint;
        Assert.InRange(left, 81, 99);
        Press(new(100, 900));
        Assert.Equal(left, Paint);

        void Press(Vector2 place)
        {
            played.Game.Host.Pointer.Press(place);
            played.Player.Wait(0.5);
            played.Game.Host.Pointer.Release(place);
            played.Player.Wait(0.1);
        }
    }

    /// <summary>Prices can fall between two visits.</summary>
    [Fact]
    public void A_building_that_has_got_cheaper_is_full_at_the_next_visit()
    {
        using var played = Start(fill: 25);
        Open(played);
        Assert.True(CollectCoins(played));
        played.Player.Wait(1);
        Assert.Equal((1, 20), (Building, Coins));
    }

    [Fact]
    public void Clicks_closing_and_kills_neither_lose_nor_double_paint_or_coins()
    {
        const int all = 115;
        using var played = Start(paint: all);
        var chance = new Random(3);
        for (var round = 0; round < 60; round++)
        {
            if (!ModalService.Instance.HasAnyModalUi)
                PaintballsScreen.Open(World);
            played.Player.Wait(chance.NextDouble());
            HoldFor(played, chance.NextDouble());
            switch (chance.Next(6))
            {
                case 0:
                    played.Player.GoOn();
                    break;
                case 1:
                    ModalService.Instance.CloseAllScreens();
                    break;
                case 2:
                    ModalService.Instance.CloseAllPopups();
                    break;
                case 3:
                    played.Restart();
                    Assert.True(played.Player.WaitForLevel());
                    break;
                case 4:
                    played.Crash();
                    Assert.True(played.Player.WaitForLevel());
                    break;
            }
            Assert.Equal((round, all), (round, Paint + Poured));
        }
        played.Player.Wait(5);
        while (played.Player.GoOn())
            played.Player.Wait(1);
        played.Restart();
        Assert.True(played.Player.WaitForLevel());
        // The first building pays 20, all others of the first world 30, those of the second 40.
        var buildings = Enumerable.Range(0, 3).Sum(static i => PaintballsSaves.Index[i]);
        Assert.True(buildings > 6, $"{buildings} buildings");
        Assert.Equal(20 + 5 * 30 + (buildings - 6) * 40, Coins);
        Assert.Empty(played.Errors);
    }

    static int Poured =>
        Enumerable
            .Range(0, 3)
            .Sum(static i =>
                Enumerable
                    .Range(0, PaintballsSaves.Index[i])
                    .Sum(building => Tormel.Game.Configs.Paintballs.GetPrice(building, i))
                + PaintballsSaves.Fill[i]
            );
}
