using System.Globalization;
using System.Numerics;
using Tormel.Engine;
using Tormel.Entities;
using Tormel.Game.Builder.Formats;
using Xunit;

namespace Tormel.Tests.Builder;

public sealed class FormatTests : IDisposable
{
    readonly Host host = GameHost.Start();

    public void Dispose() => host.Dispose();

    [Theory]
    [InlineData("0", "0")]
    [InlineData("999", "999")]
    [InlineData("999999", "999.9K")]
    [InlineData("1000000", "1M")]
    [InlineData("1000000000000000", "1aa")]
    public void Amounts_stay_short(string amount, string text) =>
        Assert.Equal(
            text,
            ConversionUtils.ToAA(BigInteger.Parse(amount, CultureInfo.InvariantCulture))
        );

    [Fact]
    public void Times_are_read_at_a_glance()
    {
        Assert.Equal("01h 02m 05s", ConversionUtils.ToLongTimer(3725));
        Assert.Equal("01:05", ConversionUtils.ToShortTimer(65));
        Assert.Equal("XIV", RomanNumeralsService.ToRoman(14));
    }

    [Fact]
    public void There_is_one_player_level()
    {
        var builder = new Contexts().brisquell;
        builder.SetPlayerLevel(1);
        var error = Assert.Throws<EntityException>(() => builder.SetPlayerLevel(2));
        Assert.StartsWith("Could not set PlayerLevel!", error.Message);
        Assert.Contains("ReplacePlayerLevel", error.Message);
        Assert.Equal(1, builder.Count);
        Assert.Equal(1, builder.playerLevel.Value);
    }
}
