using Tormel.Engine.Interface;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Blocks.Camera;
using Tormel.Game.Blocks.Levels.Flow;
using Tormel.Game.Blocks.Teaching;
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
