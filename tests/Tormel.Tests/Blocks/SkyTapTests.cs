using System.Numerics;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Blocks.Taps;
using Xunit;

namespace Tormel.Tests.Blocks;

/// <summary>When the interface goes, and that it comes back.</summary>
public sealed class SkyTapTests
{
    const string switchedOn = """{"Tormel_HideGameMenuOnEmptyClickFeature":"TRUE"}""";

    static readonly Vector2 sky = new(-400, 900);

    static GameContext World => PlayedGame.World;

    [Theory]
    [InlineData("click", true)]
    [InlineData("long press", false)]
    [InlineData("drag", false)]
    [InlineData("drag from a block", false)]
    [InlineData("near miss", false)]
    [InlineData("slow click on a block", false)]
    [InlineData("double click on a block", false)]
    public void Only_a_tap_into_the_open_sky_hides_the_interface(string deed, bool hides)
    {
        foreach (var level in new[] { 0, 12 })
        {
            using var played = new PlayedGame(PlayedGame.At(level), switchedOn);
            Assert.True(played.Player.WaitForLevel());
            Do(played, deed);
            Assert.Equal(hides, World.isHideGameUi);
            played.Player.Wait(0.6);
            // However the pointer was used before: the next tap into the sky brings it back or hides it.
            played.Player.Tap(sky);
            Assert.Equal(!hides, World.isHideGameUi);
        }
    }

    static void Do(PlayedGame played, string deed)
    {
        var (player, pointer) = (played.Player, played.Game.Host.Pointer);
        var block = World
            .GetGroup(BlockService.BlockMatcher)
            .First(block => BlockService.CanLeave(block) && BlockSight.PointOn(block) != null);
        var place = BlockSight.PointOn(block)!.Value;
        switch (deed)
        {
            case "click":
                player.Tap(sky);
                break;
            case "long press":
                Hold(sky, 0.8);
                break;
            case "drag":
                player.Drag(sky, new(200, 0));
                break;
            case "drag from a block":
                player.Drag(place, sky - place);
                break;
            case "near miss":
                player.Tap(BesideThePile());
                break;
            case "slow click on a block":
                Hold(place, 0.8);
                Assert.True(block.isMovedOut);
                break;
            case "double click on a block":
                player.Tap(place);
                player.Wait(0.1);
                player.Tap(place);
                Assert.True(block.isMovedOut);
                break;
        }

        void Hold(Vector2 point, double seconds)
        {
            pointer.Press(point);
            player.Wait(seconds);
            pointer.Release(point);
            played.Step(3);
        }

        // From the left, a few pixels before the first block.
        Vector2 BesideThePile()
        {
            var scene = played.Game.Host.Scene;
            for (var point = place with { X = sky.X }; ; point.X += 5)
                if (scene.Colliders.Ray(scene.MainCamera!.ScreenPointToRay(point), out _))
                    return point with { X = point.X - 10 };
        }
    }

    [Fact]
    public void The_next_level_brings_the_interface_back()
    {
        using var played = new PlayedGame(PlayedGame.At(12), switchedOn);
        Assert.True(played.Player.WaitForLevel());
        played.Player.Tap(sky);
        Assert.True(World.isHideGameUi);
        Assert.True(played.Player.ClearLevel());
        Assert.True(played.Player.Press("Continue"));
        Assert.True(played.Player.WaitForLevel());
        played.Player.Wait(1);
        Assert.False(World.isHideGameUi);
        var title = World.currentLevelUiView.Value;
        for (var element = title as Tormel.Engine.Interface.Element; element != null; )
        {
            Assert.Equal(1, element.Alpha);
            element = element.Parent as Tormel.Engine.Interface.Element;
        }
        Assert.NotNull(played.Player.FindButton("Skins"));
    }
}
