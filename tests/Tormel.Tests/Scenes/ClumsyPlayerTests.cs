/*
 * Lets a seeded ClumsyPlayer loose on the game and fails on any fault it notes. The tests differ
 * only in seed, levels won before and length, and Play puts the seed into the message so that a
 * run can be repeated.
 */
using Tormel.Scenes.Clumsy;
using Xunit;
using Xunit.Abstractions;

namespace Tormel.Tests.Scenes;

public sealed class ClumsyPlayerTests(ITestOutputHelper output)
{
    [Theory]
    [InlineData(1, 0)]
    [InlineData(2, 40)]
    public void A_player_who_does_everything_wrong_finds_no_fault(int seed, int levels) =>
        Play(seed, levels, 60);

    /// <summary>CLUMSY=7 plays another ten minutes.</summary>
    [Fact, Trait("Category", "Slow")]
    public void A_clumsy_player_finds_no_fault_in_ten_minutes()
    {
        var seed = Convert.ToInt32(Environment.GetEnvironmentVariable("CLUMSY") ?? "5713364", 10);
        // The seed also picks the start, from 0 to 120 levels: 7 starts at 60, the default at 120.
        Play(seed, levels: seed % 5 * 30, 600);
    }

    /// <summary>Far enough for everything to be open.</summary>
    [Theory, Trait("Category", "Slow")]
    [InlineData(3, 150)]
    [InlineData(4, 200)]
    public void Twenty_days_bring_nothing_that_is_in_the_way_of_something_else(
        int seed,
        int levels
    ) => Play(seed, levels, 60, days: 20);

    void Play(int seed, int levels, double seconds, int days = 0)
    {
        using var player = new ClumsyPlayer(seed, GameHost.Content, levels);
        // Plays one round even with 0 days, then more until the days are over or a fault turns up.
        do player.Play(seconds);
        while (player.Days < days && player.Faults.Count == 0);
        output.WriteLine($"seed {seed}: {player}");
        Assert.True(player.Faults.Count == 0, $"seed {seed}: {player}");
    }
}
