using Tormel.Engine.Collections;
using Tormel.Engine.Maths;
using Xunit;

namespace Tormel.Tests.Engine.Collections;

public class CollectionsTests
{
    static readonly int[] TenLevels = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9];

    [Theory]
    [InlineData(9, 9)]
    [InlineData(10, 3)]
    [InlineData(16, 9)]
    [InlineData(17, 3)]
    [InlineData(-1, 0)]
    public void A_table_can_go_on_from_its_middle(int index, int expected) =>
        Assert.Equal(expected, TenLevels.GetAtIndexWrapped(index, wrapOffset: 3));

    [Theory]
    [InlineData(-5, 'a', 'b')]
    [InlineData(-1, 'a', 'c')]
    [InlineData(1, 'b', 'b')]
    [InlineData(7, 'c', 'b')]
    public void Entries_beyond_the_end_are_clamped_or_wrapped(int index, char clamped, char wrapped)
    {
        List<char> letters = ['a', 'b', 'c'];
        Assert.Equal(clamped, letters.GetAtIndexClamped(index));
        Assert.Equal(wrapped, letters.GetAtIndexWrapped(index));
        Assert.Equal(default, Array.Empty<char>().GetAtIndexWrapped(index));
    }

    [Fact]
    public void A_seed_gives_the_same_numbers_and_orders_for_ever()
    {
        var source = new RandomService(42);
        Assert.Equal(
            (1434747710, 302596119, 269548474),
            (source.Int(), source.Int(), source.Int())
        );
        int[] numbers = [1, 2, 3, 4, 5];
        numbers.Shuffle(new RandomService(42));
        Assert.Equal([3, 2, 5, 1, 4], numbers);
        Assert.Equal("pIHgKQsf", new RandomService(42).String(8));
    }

    [Theory]
    [InlineData(10, 4, 3, true)]
    [InlineData(9, 4, 3, false)]
    [InlineData(3, 4, 3, false)]
    [InlineData(4, 4, 0, true)]
    [InlineData(5, 4, 0, false)]
    [InlineData(9, 4, -1, true)]
    public void Every_nth_level_counts_from_the_first(
        int level,
        int start,
        int interval,
        bool expected
    ) => Assert.Equal(expected, level.IsInIntervalSequence(start, interval));
}
