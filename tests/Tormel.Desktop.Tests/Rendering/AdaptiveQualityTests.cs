using Tormel.Desktop.Rendering;
using Xunit;

namespace Tormel.Desktop.Tests.Rendering;

public class AdaptiveQualityTests
{
    readonly AdaptiveQuality quality = new(refreshRate: 60);

    [Fact]
    public void A_fast_machine_keeps_the_best_look_through_single_hiccups()
    {
        for (var i = 0; i < 10_000; i++)
            quality.Add(i % 7 == 0 ? 0.04 : 0.0167);

        Assert.Equal(Quality.Full, quality.Quality);
    }

    [Fact]
    public void A_slow_machine_soon_draws_as_well_as_it_can_and_seldom_tries_more()
    {
        var (time, late) = (0.0, 0.0);
        while (time < 600)
        {
            // Only a picture of the window's own size is drawn in time.
            var cost = quality.Quality.Scale > 1 ? 0.03 : 0.0167;
            quality.Add(cost);
            time += cost;
            late += cost > 0.02 ? cost : 0;
        }

        Assert.Equal(1, quality.Quality.Scale);
        Assert.InRange(late, 0.1, 4);
    }

    [Fact]
    public void After_a_busy_moment_the_best_look_comes_back()
    {
        for (var i = 0; i < 40; i++)
            quality.Add(0.1);
        Assert.NotEqual(Quality.Full, quality.Quality);

        for (var i = 0; i < 60 * 90; i++)
            quality.Add(0.0167);

        Assert.Equal(Quality.Full, quality.Quality);
    }

    [Theory]
    [InlineData(0.0003, 2)]
    [InlineData(0.005, 1)]
    public void Without_a_graphics_card_it_begins_with_a_plain_look(double timeToFill, float scale)
    {
        quality.Begin(timeToFill);

        Assert.Equal(scale, quality.Quality.Scale);
    }
}
