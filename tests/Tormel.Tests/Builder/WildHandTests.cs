using System.Numerics;
using Tormel.Engine.Maths;
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Currencies;
using Tormel.Scenes;
using Xunit;

namespace Tormel.Tests.Builder;

/// <summary>Taps, holds and drags without any sense.</summary>
public sealed class WildHandTests
{
    static BrisquellContext Builder => OpenBoard.Builder;

    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 2)]
    [InlineData(3, 5)]
    public void Each_thing_keeps_cells_of_its_own(int seed, int board)
    {
        using var open = new OpenBoard(board / 3, board % 3, level: 9);
        var random = new Random(seed);
        Builder.SetCurrency(BrisquellCurrencyType.SoftCurrency, 100_000);
        Builder.SetCurrency(BrisquellCurrencyType.HardCurrency, 1000);
        foreach (var id in new[] { "windmill", "castle" })
            if (
                GridService.TryGetNearestEmptyGridPosition(Builder, new(2, 1), new(2, 2), out var c)
            )
                OpenBoard.Put(id, c.X, c.Y);
        for (var gesture = 0; gesture < 800; gesture++)
        {
            Do(open.Game.Player, random);
            if (random.Next(4) == 0)
                open.Game.Player.Wait(random.NextDouble());
            if (gesture % 20 == 0)
                open.Game.Player.GoOn();
            Check(gesture);
        }
    }

    static void Do(Player player, Random random)
    {
        var point = AnyPoint();
        switch (random.Next(5))
        {
            case 0:
                player.Drag(point, AnyPoint() - point, random.NextDouble() * 0.4);
                break;
            case 1:
                player.Drag(point, Vector2.Zero, random.NextDouble() * 2);
                break;
            default:
                player.Tap(point);
                break;
        }

        // The board and its deck, sometimes the crate button.
        Vector2 AnyPoint() =>
            random.Next(6) == 0 ? new(540, 150) : new(random.Next(0, 1081), random.Next(280, 1500));
    }

    static void Check(int gesture)
    {
        if (!Builder.hasLoadedBoard)
            return;
        var owners = new Dictionary<Vector2Int, BrisquellEntity>();
        foreach (var thing in OpenBoard.Things())
        {
            var size = Builder.configMap.BoardObjectConfigs[thing.objectId.Value].Size;
            for (var x = 0; x < size.X; x++)
            for (var y = 0; y < size.Y; y++)
            {
                var cell = thing.boardPosition.Value + new Vector2Int(x, y);
                if (cell.X < 0)
                    continue;
                Assert.True(
                    owners.TryAdd(cell, thing),
                    $"After gesture {gesture} {thing} and {owners[cell]} share {cell}"
                );
                Assert.Equal(
                    thing.entityId.Value,
                    Builder.inputMap.Value[GridService.MapIndex(Builder, cell.X, cell.Y)]
                );
            }
        }
        var taken = Builder.inputMap.Value.Count(id => id != GridService.EmptyEntityId);
        Assert.Equal(owners.Count, taken);
    }
}
