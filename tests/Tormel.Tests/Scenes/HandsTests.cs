/*
 * Lets a mouse or a keyboard player win the first levels of a new game, where Win returns null or
 * the text of what went wrong.
 */
using Tormel.Scenes.Clumsy;
using Xunit;
using Xunit.Abstractions;

namespace Tormel.Tests.Scenes;

/// <summary>Who knows what to do can do it, with whatever hands.</summary>
public sealed class HandsTests(ITestOutputHelper output)
{
    [Theory]
    [InlineData("mouse", 12)]
    [InlineData("keys", 12)]
    public void A_beginner_wins_the_first_levels(string with, int levels) => Play(with, levels);

    [Theory, Trait("Category", "Slow")]
    [InlineData("mouse", 30)]
    [InlineData("keys", 30)]
    public void A_beginner_wins_thirty_levels(string with, int levels) => Play(with, levels);

    void Play(string with, int levels)
    {
        using var played = new PlayedGame();
        // Any word but "keys" means the mouse, so a new kind of hands needs its own case here.
        Hands hands = with == "keys" ? new KeysAlone(played.Game) : new ShakyMouse(played.Game);
        var fault = hands.Win(levels);
        output.WriteLine($"{with}: {played.Game.Host.Clock.UnscaledTime:0} s of play");
        Assert.True(fault == null, fault);
        Assert.Empty(played.Errors);
    }
}
