using Tormel.Game.Builder.Camps;
using Xunit;

namespace Tormel.Tests.Builder;

/// <summary>What finished boards earn.</summary>
public sealed class CampTests
{
    static BrisquellContext Builder => OpenBoard.Builder;

    [Theory]
    [InlineData(1800, 1799)]
    [InlineData(20_000, 10_000)]
    public void A_camp_makes_coins_by_the_hour_up_to_its_cap(int seconds, int coins)
    {
        using var board = new OpenBoard();
        var camp = Builder.CreateEntity();
        camp.AddBrisquellCampIncome(3600);
        camp.AddBrisquellCampIncomeCap(10_000);
        Assert.Equal(coins, CampService.GetCurrentCollectableAmount(camp, seconds / 3600.0));
    }

    [Fact]
    public void Camps_are_emptied_once_an_hour_whatever_the_clock_says()
    {
        using var board = new OpenBoard();
        Builder
            .CreateEntity()
            .AddBrisquellRequestCampObjectUnlock(Builder.loadedBoard.Value.CampLevelSaveKey);
        board.Game.Step(2);
        // Full at once: the wonder has worked for it.
        Assert.Equal(480, Collect());
        Assert.Equal(0, Collect());
        board.Return(TimeSpan.FromMinutes(61), crashes: true);
        Assert.Equal(121, Collect(), 2.0);
        board.Return(TimeSpan.FromDays(-1));
        Assert.Equal(0, Collect());
        board.Return(TimeSpan.FromHours(23));
        Assert.Equal(0, Collect());
        board.Return(TimeSpan.FromHours(30));
        Assert.Equal(480, Collect());
        // In 2039 there are more seconds than fit into 32 bits.
        board.Return(TimeSpan.FromDays(9 * 365.25));
        Assert.Equal(480, Collect());
        Assert.Equal(0, Collect());

        int Collect()
        {
            var before = OpenBoard.Coins;
            Builder.CreateEntity().AddBrisquellRequestCampCollection(false, default);
            board.Game.Step(2);
            return OpenBoard.Coins - before;
        }
    }

    [Fact]
    public void A_camp_grows_for_gems()
    {
        using var board = new OpenBoard();
        Builder
            .CreateEntity()
            .AddBrisquellRequestCampObjectUnlock(Builder.loadedBoard.Value.CampLevelSaveKey);
        board.Game.Step(2);
        var camp = CampService.CampOf(OpenBoard.Contexts, Builder.loadedBoard.Value)!;
        OpenBoard.Gems = 19;
        Assert.Equal((0, 19), Grow());
        OpenBoard.Gems = 20 + 40 + 60 + 80 + 500;
        Assert.Equal((1, 680), Grow());
        board.Crash();
        camp = CampService.CampOf(OpenBoard.Contexts, Builder.loadedBoard.Value)!;
        Assert.Equal((2, 640), Grow());
        Grow();
        Assert.Equal((4, 500), Grow());
        Assert.Equal((4, 500), Grow());

        (int Level, int Gems) Grow()
        {
            camp.isBrisquellRequestCampLevelUpgrade = true;
            board.Game.Step(2);
            return (camp.brisquellCampObject.Level, OpenBoard.Gems);
        }
    }
}
