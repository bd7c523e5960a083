using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Panels;
using Xunit;

namespace Tormel.Tests.Builder;

/// <summary>Water, brambles and traders: what is in the way, and who wants something.</summary>
public sealed class LandTests
{
    static BrisquellContext Builder => OpenBoard.Builder;

    [Fact]
    public void A_raft_makes_land_of_water_for_good()
    {
        using var board = new OpenBoard(board: 1);
        board.Clear();
        OpenBoard.Coins = 200;
        board.Game.Player.Tap(OpenBoard.PointOf(4, 6));
        Assert.True(GridService.IsTileWater(Builder, 4, 6));
        Assert.True(board.Game.Player.Press("150"));
        board.Game.Player.Wait(0.5);
        Assert.Equal(50, OpenBoard.Coins);
        Assert.True(GridService.IsTileEmpty(Builder, 4, 6));
        // The next one is too dear.
        board.Game.Player.Tap(OpenBoard.PointOf(5, 6));
        board.Game.Player.Press("150", seconds: 1);
        Assert.True(GridService.IsTileWater(Builder, 5, 6));

        board.Crash();
        Assert.False(GridService.IsTileWater(Builder, 4, 6));
        Assert.True(GridService.IsTileWater(Builder, 5, 6));
    }

    [Fact]
    public void A_pier_goes_on_where_it_ends()
    {
        using var board = new OpenBoard(board: 1);
        board.Clear();
        OpenBoard.Coins = 100_000;
        var jetty = Builder
            .GetGroup(BrisquellMatcher.PlatformBuildable)
            .First(tile => tile.tile.Value == "jetty");
        var offers = Builder.GetGroup(BrisquellMatcher.PlatformBuildable).Count;
        jetty.isRequestPlatformBuild = true;
        board.Game.Step(3);
        Assert.True(jetty.hasPlatform);
        Assert.True(Builder.GetGroup(BrisquellMatcher.PlatformBuildable).Count >= offers);
        Assert.Contains(Builder.GetGroup(BrisquellMatcher.PlatformBuildable).GetEntities(), tile =>
            tile.tile.Value == "water"
        );
    }

    [Fact]
    public void Brambles_give_way_to_what_is_made_beside_them()
    {
        using var board = new OpenBoard(board: 2);
        LiftClouds(board);
        foreach (var hits in new[] { 2, 1, 0 })
        {
            foreach (var thing in OpenBoard.Things())
                if (!thing.hasTraderRequest)
                    thing.LeaveBoard(Builder);
            board.Game.Step(2);
            var log = OpenBoard.Put("wood-1", 0, 4, stack: 2);
            OpenBoard.Put("wood-1", 3, 1);
            board.Game.Step(2);
            board.Tap(log);
            Assert.Equal(hits > 0, GridService.IsBoardPositionVine(Builder, new(0, 5)));
        }
        Assert.True(GridService.IsTileAvailable(Builder, 0, 5));
    }

    [Fact]
    public void A_trader_leaves_with_all_he_wanted_and_stays_away()
    {
        using var board = new OpenBoard();
        LiftClouds(board);
        var trader = Builder.GetGroup(BrisquellMatcher.TraderRequest).GetSingleEntity()!;
        OpenBoard.Put("wood-2", 0, 0);
        OpenBoard.Put("wood-3", 1, 0);
        OpenBoard.Put("stone-1", 2, 0, stack: 2);
        OpenBoard.Put("stone-1", 3, 0);
        Builder.ReplacePlayerXp(0);
        for (var gift = 0; gift < 4; gift++)
        {
            Assert.False(trader.isDestroyed);
            board.Tap(trader);
            Assert.True(board.Game.Player.Press("Give"));
            board.Game.Player.Wait(1);
        }
        Assert.Empty(Builder.GetGroup(BrisquellMatcher.TraderRequest).GetEntities());
        Assert.True(Builder.playerXp.Value >= 36);
        Assert.Equal(1, OpenBoard.Things("stone-1").Single().stackSize.Value);

        board.Crash();
        Assert.Empty(Builder.GetGroup(BrisquellMatcher.TraderRequest).GetEntities());
    }

    [Fact]
    public void A_copy_stays_only_when_it_is_bought()
    {
        using var board = new OpenBoard();
        board.Clear();
        Builder.SetCurrency(BrisquellCurrencyType.HardCurrency, 12);
        var now = OpenBoard.Contexts.app.currentTime.Value;
        var (late, wanted) = (OpenBoard.Put("hall-1", 0, 0), OpenBoard.Put("hall-1", 3, 1));
        foreach (var (copy, end, cost) in new[] { (late, now + 3, 11), (wanted, now + 60, 12) })
        {
            copy.AddDupe(end, cost);
            copy.isUnsavedObject = true;
        }
        board.Tap(wanted);
        Assert.True(board.Game.Player.Press("12"));
        board.Game.Player.Wait(5);
        board.Tap(wanted, wait: 0);
        Assert.False(((BoardPanel)wanted.contextUi.Value).IsExpanded);
        board.Crash();
        Assert.Equal(new(3, 1), OpenBoard.Things("hall-1").Single().boardPosition.Value);
    }

    /// <summary>Nothing is left but traders and brambles.</summary>
    static void LiftClouds(OpenBoard board)
    {
        foreach (var thing in OpenBoard.Things())
            if (!thing.hasTraderRequest)
                thing.LeaveBoard(Builder);
        foreach (var area in Builder.GetGroup(BrisquellMatcher.LockedArea))
            area.isDestroyed = true;
        board.Game.Step(2);
        Builder.ReplaceLockedAreaMap([]);
        board.Game.Player.Wait(1);
    }
}
