using System.Text.Json;
using Tormel.Engine.Collections;
using Tormel.Engine.Maths;
using Tormel.Library.Collections;
using Tormel.Library.Maths;
using Tormel.Library.Texts;
using Xunit;

namespace Tormel.Library.Tests;

public class CollectionsTests
{
    /// <summary>Draws what it was given, in turn.</summary>
    sealed class Drawn(params float[] fractions) : IRandomGenerator
    {
        /// <summary>
        /// Place of the next fraction; drawing more often than a test has planned runs past the
        /// array and throws.
        /// </summary>
        int next;

        /// <summary>
        /// The draws that throw make a test fail when the code under test asks for another kind of
        /// number.
        /// </summary>
        public int NewInt() => throw new NotSupportedException();

        public int NewInt(int minInclusive, int maxExclusive) => minInclusive;

        public float NewFloat() => fractions[next++];

        public float NewFloat(float minInclusive, float maxInclusive) =>
            throw new NotSupportedException();
    }

    /// <summary>
    /// Elements are dealt out in turn, element i to part i modulo the number of parts: with 2, a, c
    /// and e go to the first. The sign is ignored, zero gives parts of one element, and more parts
    /// than elements leave no empty ones.
    /// </summary>
    [Theory]
    [InlineData(2, "ace bd")]
    [InlineData(-2, "ace bd")]
    [InlineData(3, "ad be c")]
    [InlineData(10, "a b c d e")]
    [InlineData(0, "a b c d e")]
    public void ElementsAreDealtOut(int parts, string expected) =>
        Assert.Equal(
            expected,
            string.Join(' ', "abcde".Split(parts).Select(part => string.Concat(part)))
        );

    [Theory]
    [InlineData(0.5f, "second")]
    [InlineData(0.25f, "first")]
    public void ADrawOnTheBorderBelongsToTheEarlierOne(float fraction, string expected)
    {
        // The weights add up to 4. A draw of 0.25 gives 1, exactly where the first one ends, and
        // still belongs to it; 0.5 gives 2, which lies in the second.
        var weights = new Dictionary<string, float> { ["first"] = 1, ["second"] = 3 };

        Assert.Equal(
            expected,
            weights.Keys.TakeRandomWeighted(new Drawn(fraction), name => weights[name])
        );
    }

    sealed class Fraction(float value) : RandomService(0)
    {
        public override float Float() => value;
    }

    [Theory]
    // The draw may be rounded up to exactly 1.
    [InlineData(1f, 2)]
    [InlineData(0.5f, 1)]
    [InlineData(0f, 1)]
    public void AWeightedChoiceAlwaysFindsSomethingThatHasAWeight(float draw, int expected)
    {
        // The elements without weight stand at both ends, where a careless search would land: a
        // draw of 0 must pass over place 0, and a draw of 1, the full total, must stop at place 2.
        // Without any weight at all the first element is taken.
        float[] weights = [0, 0.7f, 0.1f, 0];
        int[] places = [0, 1, 2, 3];
        Assert.Equal(expected, places.TakeRandomWeighted(i => weights[i], new Fraction(draw)));
        Assert.Equal(0, places.TakeRandomWeighted(_ => 0, new Fraction(draw)));
    }

    [Fact]
    public void ASeedGivesTheSameChoicesForEver()
    {
        // The exact letters are pinned, so another generator or another order of draws breaks this
        // test along with whatever relies on old seeds.
        Assert.Equal("bed", string.Concat("abcde".TakeRandom(3, seed: 7)));
        Assert.Equal("abcde", string.Concat("abcde".TakeRandom(9, seed: 7).Order()));
        // The number asked for is cut to what there is, even at the largest int.
        Assert.Equal(5, "abcde".TakeRandom(int.MaxValue, seed: 7).Count);
    }

    [Fact]
    public void ChoosingFromNothing()
    {
        var random = new RandomService(1);

        // The three similar methods answer an empty source differently: null,
        // InvalidOperationException and ArgumentException.
        Assert.Null(Array.Empty<string>().GetWeightedRandom(_ => 1, random));
        Assert.Throws<InvalidOperationException>(() =>
            Array.Empty<int>().TakeRandomWeighted(new Drawn(0), _ => 1)
        );
        Assert.Throws<ArgumentException>(() =>
            Array.Empty<int>().TakeRandomByWeight(_ => 1, random)
        );
        // A lone element is taken without asking for its weight, or the function would throw.
        Assert.Equal(
            5,
            new[] { 5 }.TakeRandomByWeight(_ => throw new InvalidOperationException(), random)
        );
        Assert.Equal("a", new[] { "a", "b" }.GetWeightedRandom(_ => 0, random));
    }

    /// <summary>
    /// The shuffle moves elements round in a single cycle, so none can keep its place, which a
    /// plain shuffle allows. Fifty rounds with one generator try different orders.
    /// </summary>
    [Fact]
    public void AShuffleInOneRingLeavesNothingInItsPlace()
    {
        var random = new SeedRandomGenerator(3);
        for (var i = 0; i < 50; i++)
        {
            var list = Enumerable.Range(0, 6).ToList();
            list.Shuffle(random);
            Assert.Equal(Enumerable.Range(0, 6), list.Order());
            Assert.All(list, (element, place) => Assert.NotEqual(place, element));
        }
    }

    [Fact]
    public void ListsAndArrays()
    {
        List<string> list = ["y"];
        // Each element is checked against the list as it grows, so the second x is left out too.
        list.AddRangeIfDoesNotContain(["x", "x", "y"]);
        list.AddRangeIfNotNull(["z", null]);
        Assert.Equal(["y", "x", "z"], list);
        list.RemoveAll("y");
        Assert.Equal(["x", "z"], list);

        // In an empty array neither result is a usable index: below zero gives 0, and anything
        // above the last index, -1, gives -1. Callers must check for emptiness first.
        Assert.Equal(
            (0, -1),
            (Array.Empty<int>().ClampIndex(-3), Array.Empty<int>().ClampIndex(0))
        );
        Assert.False(Array.Empty<int>().TryGetClamped(4, out _));
        // On failure this method leaves 0 in the index, a valid place, while TryGetIndexOf leaves
        // -1; only the returned bool tells.
        Assert.False(list.TryGetItemIndex("gone", out var index));
        Assert.Equal(0, index);
        Assert.False(new[] { "x" }.TryGetIndexOf("gone", out index));
        Assert.Equal(-1, index);
        Assert.Equal([1, 3], new[] { 1, 2, 3 }.RemoveAt(1));
        Assert.Throws<ArgumentOutOfRangeException>(() => new[] { 1 }.RemoveAt(1));
        // An element of the wrong type becomes null instead of throwing, so the places stay the
        // same.
        Assert.Equal([null, "b"], new List<object> { 1, "b" }.CastAll<object, string>());
        Assert.Equal(24, new[] { 2, 3, 4 }.Product());
        // An overflow wraps round silently.
        Assert.Equal(unchecked(int.MaxValue * 2), new[] { int.MaxValue, 2 }.Product());
        Assert.Throws<ArgumentException>(() =>
            new Dictionary<int, int> { [1] = 1 }.Combine(new() { [1] = 2 })
        );
    }

    [Fact]
    public void AStoredDictionaryKeepsItsOrderAndTheFirstOfEachKey()
    {
        const string stored = """
            {"list":[{"Key":"a","Value":1},{"Key":"b","Value":2},{"Key":"a","Value":3}],"keyCollision":true}
            """;

        var dictionary = JsonSerializer.Deserialize<SerializableDictionary<string, int>>(stored)!;

        // The first entry of a key is the one that is found, and Count counts keys, not stored
        // entries.
        Assert.Equal((2, 1, true), (dictionary.Count, dictionary["a"], dictionary.HasKeyCollision));
        // The second entry for a must survive saving, and in its old place.
        Assert.Equal(stored, JsonSerializer.Serialize(dictionary));

        dictionary.Remove("b");
        // Sets the first entry for a; the duplicate with 3 stays as stored.
        dictionary["a"] = 5;
        dictionary.Add("c", 6);
        Assert.Equal(
            ["a5", "a3", "c6"],
            dictionary.UnsafeKeyValuePairs.Select(entry => entry.Key + entry.Value)
        );
        Assert.Throws<ArgumentException>(() => dictionary.Add("c", 7));
        // The value must match as well as the key, and c holds 6.
        Assert.False(dictionary.Remove(new KeyValuePair<string, int>("c", 7)));
        // Two keys don't fit into an array of two from index 1 on.
        Assert.Throws<ArgumentException>(() =>
            dictionary.CopyTo(new KeyValuePair<string, int>[2], 1)
        );
    }

    /// <summary>
    /// The 5 passed to the base adds no elements: a new instance is empty.
    /// </summary>
    sealed class Names : ReorderableArray<string>
    {
        public Names()
            : base(5) { }
    }

    [Fact]
    public void AListInAFile()
    {
        var names = new Names();
        Assert.Empty(names);
        names.CopyFrom(["b", "a"]);

        // The clone is a plain list of its own, so clearing it must not touch the names.
        var copy = Assert.IsType<List<string>>(names.Clone());
        copy.Clear();

        Assert.Equal(["b", "a"], names.ToArray());
        Assert.Equal(
            ["b", "a"],
            JsonSerializer.Deserialize<Names>(JsonSerializer.Serialize(names))!
        );
    }

    [Fact]
    public void AValueThatIsLeftOutCanStillBeSeen()
    {
        var unset = JsonSerializer.Deserialize<Optional<int>>("""{"HasValue":false,"Value":7}""");

        Assert.Equal((0, 3), (unset.Get(), unset.Get(3)));
        Assert.False(unset.TryGet(out _));
        // Get and TryGet obey HasValue, but using it as a plain number still gives the stored 7.
        Assert.Equal(7, unset);
    }

    [Fact]
    public void VisitorsFindTheNearestThatWasRegisteredFirst()
    {
        var visitor = new FuncDynamicVisitor<object, string>();
        visitor.Add<IEnumerable<char>>(_ => "letters");
        visitor.Add<IComparable>(_ => "something to sort");
        // A string fits both kinds, so the order of registration decides until string itself is
        // registered.
        Assert.Equal("letters", visitor.Execute("text"));
        visitor.Add<string>(_ => "text");
        Assert.Equal("text", visitor.Execute("text"));
        Assert.False(visitor.TryExecute(new object(), out _));
        Assert.Throws<InvalidOperationException>(() => visitor.Execute(null));
    }

    enum Size
    {
        Small,
        Medium,
        Large,
    }

    [Fact]
    public void TextsAndEnumerations()
    {
        Assert.Equal("<color=#FFEB04>x</color>", "x".Yellow());
        Assert.Equal("ababab", "ab".Repeat(3));
        Assert.Throws<ArgumentOutOfRangeException>(() => "ab".Repeat(-1));
        Assert.False(((string?)null).ContainsExtended("", StringComparison.Ordinal));
        Assert.Equal([Size.Small, Size.Medium, Size.Large], Size.Large.GetAllValues());
        // Going back from the first value wraps to the last, and so does a value that isn't
        // defined.
        Assert.Equal((Size.Large, Size.Large), (Size.Small.Previous(), ((Size)9).Previous()));
        Assert.Equal(
            "+12",
            ((IStaticText)StaticText1.CharacterPlusAndTheElement.ToStaticText0(12)).Value
        );
    }
}
