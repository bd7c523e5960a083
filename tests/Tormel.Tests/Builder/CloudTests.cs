using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Panels;
using Xunit;

namespace Tormel.Tests.Builder;

public sealed class CloudTests
{
    static BrisquellContext Builder => OpenBoard.Builder;

    static BrisquellEntity[] Areas =>
        [
            .. Builder
                .GetGroup(BrisquellMatcher.LockedArea)
                .GetEntities()
                .OrderBy(area => area.lockedArea.Level),
        ];

    static int[] Named =>
        [
            .. Areas
                .Where(area => area.isLockedAreaLevelDisplayed)
                .Select(area => area.lockedArea.Level),
        ];

    [Fact]
    public void Clouds_lift_at_their_level_and_the_next_ones_say_theirs()
    {
        using var board = new OpenBoard(board: 1, level: 6);
        Assert.Equal([6, 7], Named);
        var second = Areas[1];
        second.isActivatedBoardObject = true;
        board.Game.Step(3);
        Assert.True(second.isEnabled);

        var first = Areas[0];
        var cells = first.lockedArea.Value;
        Assert.True(GridService.IsBoardPositionLocked(Builder, new(cells.X, cells.Y)));
        first.isActivatedBoardObject = true;
        board.Game.Step(3);
        Assert.Equal([7, 8], Named);
        Assert.False(GridService.IsBoardPositionLocked(Builder, new(cells.X, cells.Y)));

        board.Crash();
        Assert.Equal([7, 8], Named);
    }

    [Fact]
    public void Clouds_above_the_screen_can_be_opened_from_below()
    {
        using var board = new OpenBoard(level: 5);
        var last = Areas[^1];
        foreach (var area in Areas[..^1])
            area.isActivatedBoardObject = true;
        board.Game.Player.Wait(3);
        var scroll = Builder.cameraScroll.Value;
        Assert.True(board.Game.Player.Press("Open"));
        Assert.True(board.Game.Player.WaitFor(() => last.isDestroyed || !last.hasLockedArea));
        Assert.NotEqual(scroll, Builder.cameraScroll.Value);
    }

    [Fact]
    public void A_trader_says_what_he_wants_when_his_clouds_have_lifted()
    {
        using var board = new OpenBoard();
        var trader = Builder.GetGroup(BrisquellMatcher.TraderRequest).GetSingleEntity()!;
        var panel = (BoardPanel)trader.contextUi.Value;
        Assert.False(panel.IsExpanded);
        Areas[0].isActivatedBoardObject = true;
        Assert.True(board.Game.Player.WaitFor(() => panel.IsExpanded));
    }

    [Fact]
    public void Two_new_things_of_a_kind_are_one_discovery()
    {
        using var board = new OpenBoard(board: 1, level: 6);
        var cells = Areas[0].lockedArea.Value;
        for (var x = cells.X; x < cells.X + 6; x++)
            OpenBoard.At(x, cells.Y)?.LeaveBoard(Builder);
        board.Game.Step(2);
        OpenBoard.Put("grain-4", cells.X, cells.Y);
        OpenBoard.Put("grain-4", cells.X + 1, cells.Y);
        Builder.ReplaceLockedAreaMap(Builder.lockedAreaMap.Value);
        Builder.discoveredObjects.Value.Remove("grain-4");
        board.Game.Step(2);
        Assert.DoesNotContain("grain-4", Builder.discoveredObjects.Value);
        var gems = Builder.GetEntityWithCurrency(
            Tormel.Game.Builder.Currencies.BrisquellCurrencyType.HardCurrency
        )!;
        var before = gems.currency.Value;
        Areas[0].isActivatedBoardObject = true;
        board.Game.Step(4);
        Assert.Contains("grain-4", Builder.discoveredObjects.Value);
        Assert.Equal(
            before + Builder.configMap.BoardObjectConfigs["grain-4"].DiscoveryReward,
            gems.currency.Value
        );
    }
}
