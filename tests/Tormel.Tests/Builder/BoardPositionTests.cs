using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Objects;
using Xunit;

namespace Tormel.Tests.Builder;

public class BoardPositionTests
{
    const int Id = 7;

    readonly BrisquellContext builder = new Contexts().brisquell;

    public BoardPositionTests()
    {
        var board = new BoardMapData
        {
            SaveKey = "test",
            Width = 8,
            Height = 8,
        };
        builder.SetLoadedBoard(board, BoardType.World);
        builder.SetInputMap([.. Enumerable.Repeat(GridService.EmptyEntityId, 8 * 9)]);
    }

    BrisquellEntity ObjectOf(int width, int height)
    {
        var config = new BoardObjectConfig { Id = "house", Size = new(width, height) };
        builder.ReplaceConfigMap(new() { ["house"] = config }, [], [], [], [], [], [], []);
        var house = builder.CreateEntity();
        house.AddEntityId(Id);
        house.AddObjectId("house");
        return house;
    }

    IEnumerable<int> Covered =>
        builder.inputMap.Value.Index().Where(cell => cell.Item == Id).Select(cell => cell.Index);

    [Theory]
    [InlineData(3, 4, new[] { 43, 44, 51, 52 })]
    [InlineData(0, -1, new[] { 0, 1, 8, 9 })]
    [InlineData(7, 4, new int[0])]
    public void An_object_is_found_on_every_cell_that_it_covers(int x, int y, int[] cells)
    {
        ObjectOf(2, 2).AddBoardPositionWithMap(builder, new(x, y));
        Assert.Equal(cells, Covered);
    }

    [Fact]
    public void An_object_that_moves_by_less_than_its_size_keeps_the_cells_in_between()
    {
        var house = ObjectOf(2, 1);
        house.AddBoardPositionWithMap(builder, new(0, 0));
        house.ReplaceBoardPositionWithMap(builder, new(1, 0));
        Assert.Equal([9, 10], Covered);

        house.RemoveBoardPositionWithMap(builder);
        Assert.Empty(Covered);
    }
}
