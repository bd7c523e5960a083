using System.Numerics;
using Tormel.Engine.Interface;
using Tormel.Engine.Scene;
using Tormel.Game;
using Tormel.Game.Blocks.Looks;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.Skins.Collection;
using Tormel.Game.Features.Skins.Taps;
using Xunit;
using Paint = Tormel.Engine.Maths.Color;

namespace Tormel.Tests.Skins;

/// <summary>What is seen where the player taps.</summary>
public sealed class TapEffectTests
{
    static GameContext World => PlayedGame.World;

    static Node Effects =>
        World
            .GetGroup(GameMatcher.View)
            .First(static entity => entity.view.Value is TapEffectsView)
            .view.Value.Node;

    static Vector2[] Rings =>
        [.. Effects.Children.OfType<Element>().Select(static ring => ring.AnchoredPosition)];

    [Fact]
    public void Ten_taps_are_seen_at_once_and_a_new_one_takes_the_place_of_the_oldest()
    {
        using var played = new PlayedGame(PlayedGame.At(10));
        played.Player.WaitForQuietLevel();
        for (var i = 0; i < 11; i++)
            Tap(played, new(-300 + 20 * i, 900));
        Assert.Equal(10, Rings.Length);
        // The first one has gone to the eleventh tap.
        Assert.Equal(2, Rings.Count(static place => place == Rings[0] || place == Rings[1]));
        Assert.DoesNotContain(Rings, static place => place.X < -290 && place.X > -310);

        SkinService.Select(World.GetEntityWithSkinId("Heart")!, SkinSelectionMethod.Manual);
        played.Step(2);
        Assert.Empty(Rings);
    }

    [Fact]
    public void Buttons_and_screens_are_tapped_without_it()
    {
        using var played = new PlayedGame(PlayedGame.At(10));
        played.Player.WaitForQuietLevel();
        Assert.True(played.Player.Press("Skins"));
        played.Player.Wait(1);
        Tap(played, new(540, 900));
        Assert.Empty(Rings);
    }

    [Fact]
    public void Taps_have_the_colour_of_the_block_or_stand_out_from_the_sky()
    {
        const string Accent = "\"BackgroundColor\": \"#8DBBFF\", \"AccentType\": \"Direction\"";
        using var content = GameHost.CopyTuning();
        using (var played = new PlayedGame(PlayedGame.At(10)))
        {
            played.Player.WaitForQuietLevel();
            var block = BlockService.BlockGroup.First();
            block.isTouchedBlock = true;
            Assert.Equal(((BlockView)block.view.Value).Visuals.Color, Color);
            block.isTouchedBlock = false;
            var colors = Configs.TormelSkins.Palettes["Bright"].AccentColorGradient.Colors;
            Assert.Contains(Color, colors);
            Assert.Empty(played.Errors);
        }
        content.Replace(
            "tuning/tormel-skins.json",
            Accent,
            Accent.Replace("8DBBFF", "FFF0E0").Replace("Direction", "Disabled")
        );
        using var pale = new PlayedGame(PlayedGame.At(10), content: content.Path);
        pale.Player.WaitForQuietLevel();
        Assert.Equal(Paint.Black, Color);
    }

    static Paint Color =>
        World
            .GetGroup(GameMatcher.View)
            .Select(static entity => entity.view.Value)
            .OfType<TapEffectsView>()
            .Single()
            .ColorAt(new(540, 400));

    static void Tap(PlayedGame played, Vector2 place)
    {
        played.Game.Host.Pointer.Press(place);
        played.Step();
        played.Game.Host.Pointer.Release(place);
        played.Step();
    }
}
