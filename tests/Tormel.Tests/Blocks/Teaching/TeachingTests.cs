using System.Numerics;
using Tormel.Engine.Interface;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Blocks.Camera;
using Tormel.Game.Blocks.Levels.Flow;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Blocks.Taps;
using Tormel.Game.Blocks.Teaching;
using Tormel.Tests.Services.Audio;
using Xunit;

namespace Tormel.Tests.Blocks.Teaching;

/// <summary>What is explained once, when it is met for the first time.</summary>
public sealed class TeachingTests
{
    [Fact]
    public void Linked_blocks_are_explained_until_the_player_has_read_it()
    {
        var store = PlayedGame.At(13);
        store.Delete("Tormel.GameMechanics.TutorialSeen.linked_blocks");
        using var played = new PlayedGame(store);
        Assert.True(played.Player.WaitFor(IsExplained));
        played.Restart();
        Assert.True(played.Player.WaitFor(IsExplained));
        Assert.True(played.Player.Press("Got it"));
        Assert.True(played.Player.WaitForLevel());
        LevelService.StartLevel(13);
        Assert.False(played.Player.WaitFor(IsExplained, 2));

        bool IsExplained() =>
            played.Game.IsReady && ModalService.Instance.HasPopup<GameMechanicsTutorialPopup>();
    }

    /// <summary>The drawing answers, or players would take the game for broken.</summary>
    [Fact]
    public void A_click_before_the_pile_was_ever_turned_isnt_left_without_an_answer()
    {
        var sound = new RecordedSound();
        using var played = new PlayedGame(PlayedGame.At(3), sound: sound);
        played.Player.WaitForQuietLevel();
        var block = BlockService.BlockGroup.First(static block =>
            BlockService.CanLeave(block) && BlockSight.PointOn(block) != null
        );
        sound.Played.Clear();
        played.Player.Tap(BlockSight.PointOn(block)!.Value);
        Assert.False(block.isMovedOut);
        Assert.Contains("BlockBump", sound.Played);

        played.Player.Drag(new(-200, 1000), new(400, 0));
        played.Player.Wait(1);
        Assert.True(played.Player.TapFreeBlock());
    }

    [Fact]
    public void The_wheel_is_shown_until_somebody_has_turned_it()
    {
        using var played = new PlayedGame(PlayedGame.At(4));
        Assert.True(played.Player.WaitForLevel());
        Assert.True(IsShown());
        played.Game.Host.Pointer.Move(new(540, 1000));
        played.Game.Host.Pointer.Turn(1);
        played.Player.Wait(0.5);
        Assert.False(IsShown());
        played.Restart();
        Assert.True(played.Player.WaitForLevel());
        Assert.False(IsShown());

        bool IsShown()
        {
            var found = false;
            played.Game.Host.Interface.ForAll<Element>(element =>
                found |= element.Get<CameraZoomTutorialView>() != null && element.Alpha > 0
            );
            return found;
        }
    }
}
