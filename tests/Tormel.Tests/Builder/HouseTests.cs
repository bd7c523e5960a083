using System.Numerics;
using Tormel.Game.Builder.Formats;
using Tormel.Game.Builder.Idle;
using Xunit;

namespace Tormel.Tests.Builder;

/// <summary>What houses earn while somebody is there.</summary>
public sealed class HouseTests
{
    static BrisquellContext Builder => OpenBoard.Builder;

    [Fact]
    public void Houses_made_of_others_earn_more_than_those_did()
    {
        using var board = new OpenBoard();
        var house = new IdleObjectLevelConfig(10, "100", "0", Star: false);
        Assert.Equal(
            [100, 130, 169, 219],
            Enumerable.Range(0, 4).Select(level => (int)house.GetReward(OpenBoard.Contexts, level))
        );
        Assert.Equal(1499, new BigInteger(1000).Multiply(1.5));
    }

    /// <summary>Absences are paid by themselves.</summary>
    [Fact]
    public void After_ten_hours_a_house_pays_once_and_begins_anew()
    {
        using var board = new OpenBoard(level: 1);
        board.Clear();
        var hut = OpenBoard.Put("home-1", 0, 0);
        board.Game.Player.Wait(1);
        var reward = IdleMapService
            .GetIdleLevel(Builder.idleMap.Value, hut)
            .GetReward(OpenBoard.Contexts, 0);
        var coins = OpenBoard.Coins;
        board.Game.StartsAt = board.Game.StartsAt.AddHours(10);
        board.Crash();
        board.Game.Player.Wait(1);
        Assert.Equal(coins + (int)reward, OpenBoard.Coins);
    }
}
