/*
 * Checks what a tapped block shows and sounds like under different block skins. Start builds a
 * small pile with one held and one free block and puts the wanted skin on; the tests then click
 * one of the two and read the lights, trails or sounds that the host recorded. The skin has to be
 * chosen before the click, since the effects depend on it.
 */
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Blocks.Skins;
using Tormel.Game.Features.Skins.Collection;
using Xunit;

namespace Tormel.Tests.Blocks.Effects;

public sealed class BlockEventTests
{
    /// <summary>The first block is held by the second, which is free itself.</summary>
    static PlayedPile Start(string skin)
    {
        // The first block wants to go along z and meets the second. That one is turned a quarter,
        // so it leaves along x, where nothing stands. The static block is out of both ways.
        var pile = new PlayedPile(
            new BlockData(new(0, 0, 0), BlockType.Fwd1X1),
            new BlockData(new(0, 0, 1), BlockType.Fwd1X1, new(0, 1, 0)),
            new BlockData(new(0, 3, 0), BlockType.Static1X1)
        );
        PlayedPile
            .World.GetEntityWithSkinSelected(SkinType.Blocks)!
            .ReplaceSkinSelected(SkinType.Blocks, skin, SkinSelectionMethod.Manual);
        // Gives the game time to act on the new skin before a test clicks.
        pile.Step(2);
        return pile;
    }

    [Fact]
    public void A_neon_block_shines_when_it_is_tapped_whether_it_can_leave_or_not()
    {
        using var pile = Start("Neon");
        var scene = pile.Host.Scene;
        pile.Click(pile.Blocks[0]);
        pile.Step(3);
        // This block can't leave. It lights up all the same, and the echo is gone again after half
        // a second.
        Assert.True(scene.Glow.Brightness > 0);
        Assert.True(scene.Echo.Brightness > 0);
        pile.Player.Wait(0.5);
        Assert.Equal(0, scene.Echo.Brightness);

        pile.Click(pile.Blocks[1]);
        pile.Player.Wait(0.2);
        Assert.InRange(scene.Glow.Brightness, 0.3f, 1);
        // The glow takes its colour from the tapped block, so it has to be compared while the
        // light is still on.
        Assert.Equal(PlayedPile.View(pile.Blocks[1]).Visuals.Color, scene.Glow.Color);
        pile.Player.Wait(2);
        Assert.Equal(0, scene.Glow.Brightness);
    }

    [Fact]
    public void A_rocket_leaves_on_a_flame_beside_the_players_trail()
    {
        using var pile = Start("Rocket");
        Assert.Empty(pile.Host.Scene.Trails);
        pile.Click(pile.Blocks[1]);
        pile.Step(3);
        // One trail is the player's own and the other the flame; both must be gone once the block
        // is.
        Assert.Equal(2, pile.Host.Scene.Trails.Count);
        pile.Player.Wait(2);
        Assert.Empty(pile.Host.Scene.Trails);
    }

    [Theory]
    [InlineData("Wooden", "KnockWood")]
    [InlineData("Silver", "KnockMetal")]
    public void Blocks_sound_like_what_they_are_made_of(string skin, string sound)
    {
        using var pile = Start(skin);
        // Drops the sounds of the start, so that a match can only come from the click.
        pile.Sound.Played.Clear();
        pile.Click(pile.Blocks[0]);
        pile.Step(2);
        Assert.Contains(pile.Sound.Played, name => name.Contains(sound));
    }
}
