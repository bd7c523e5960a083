using System.Globalization;
using System.Numerics;
using Tormel.Engine;
using Tormel.Engine.Maths;
using Tormel.Engine.Storage;
using Xunit;

namespace Tormel.Tests.Engine.Storage;

public sealed class SavedTests : IDisposable
{
    static readonly LevelRecord<Half> HalfPlayed = new("Half_");

    readonly MemoryStore store = new();
    readonly Host host;

    public SavedTests() => host = new Host(new() { Store = store, ContentFolder = "." });

    public void Dispose() => host.Dispose();

    [Fact]
    public void Every_kind_of_value_comes_back_whatever_the_language()
    {
        var language = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = new("de-DE");
        try
        {
            ComesBack(5, 0);
            ComesBack(1.5f, 0);
            ComesBack(-0.1, 0);
            ComesBack(long.MinValue, 0);
            ComesBack("a", "");
            ComesBack(false, true);
            ComesBack(DayOfWeek.Friday, DayOfWeek.Monday);
            ComesBack(new DateTime(2031, 2, 3, 4, 5, 6, DateTimeKind.Utc), DateTime.MinValue);
            ComesBack(TimeSpan.FromDays(-1.5), TimeSpan.Zero);
            ComesBack(new Vector3(1, 2.5f, float.NaN), Vector3.Zero);
            ComesBack(new Vector3Int(1, -2, 3), default);
        }
        finally
        {
            CultureInfo.CurrentCulture = language;
        }
    }

    void ComesBack<T>(T value, T fallback)
    {
        var saved = new Saved<T>("key of " + typeof(T).Name, fallback);
        Assert.Equal(fallback, saved.Value);
        saved.Value = value;
        Assert.Equal(value, saved.Value);
        saved.Delete();
        Assert.Equal(fallback, saved.Value);
        store.SetString(saved.Key, "{damaged");
        if (value is not string)
            Assert.Equal(fallback, saved.Value);
    }

    [Fact]
    public void A_damaged_record_is_put_aside_and_reads_as_absent()
    {
        store.SetString("Half_4", "{\"Blocks\":[1,2");
        Assert.False(HalfPlayed.Read(4, out _));
        Assert.False(store.Has("Half_4"));
        Assert.Equal("{\"Blocks\":[1,2", store.GetString("Half_4.bad"));
    }

    [Fact]
    public void Lists_have_no_holes_and_numbers_no_thousands()
    {
        store.SetString("names", """["a",null,"b"]""");
        Assert.True(SafeJson.Read(store, "names", out List<string>? names));
        Assert.Equal(["a", "b"], names);
        store.SetString("share", "1,5");
        Assert.Equal(2, new Saved<double>("share", 2).Value);
    }

    [Fact]
    public void An_enum_has_no_values_that_the_game_does_not_know()
    {
        var day = new Saved<DayOfWeek>("day", DayOfWeek.Monday);
        store.SetInt("day", 7);
        Assert.Equal(DayOfWeek.Monday, day.Value);
        store.SetInt("day", 6);
        Assert.Equal(DayOfWeek.Saturday, day.Value);
    }

    [Fact]
    public void A_record_of_a_level_goes_when_the_level_ends()
    {
        HalfPlayed.Write(4, new Half { Blocks = [1, 2] });
        HalfPlayed.Write(5, new Half());
        Assert.True(HalfPlayed.Read(4, out var half));
        Assert.Equal([1, 2], half.Blocks);
        LevelRecords.Forget(4);
        Assert.False(HalfPlayed.Read(4, out _));
        Assert.True(HalfPlayed.Read(5, out _));
    }

    sealed class Half
    {
        public int[] Blocks = [];
    }
}
