/*
 * Plays a real game with the keyboard and checks that menus, the way on after a level and a
 * running ad treat keys properly. Every test starts a game, waits until the level is there and
 * then taps keys through Type, which gives the game 0.6 seconds to answer. What happened is read
 * from the focus, from ModalService and from the game's contexts.
 */
using Tormel.Engine.Input;
using Tormel.Game.Base.Ads;
using Tormel.Game.Base.Ui.Buttons;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Blocks.Interface;
using Xunit;

namespace Tormel.Tests.Ui;

public sealed class PlayedByKeysTests
{
    [Fact]
    public void The_settings_need_no_mouse()
    {
        using var played = new PlayedGame(PlayedGame.At(12));
        Assert.True(played.Player.WaitForLevel());
        var focus = played.Game.Host.Interface.Focus;
        TypeUntil(Key.Tab, () => focus.Current is SettingsButton);
        Type(Key.Enter);
        TypeUntil(Key.Down, () => focus.Current is UiButton { Text: "Sound" });
        Type(Key.Space);
        Assert.True(Contexts.sharedInstance.audio.isMuted);
        // Escape has two tasks here: with the settings open it closes them, and later, with
        // nothing open, it takes the focus away.
        Type(Key.Escape);
        Assert.False(ModalService.Instance.HasAnyModalUi);
        Type(Key.Tab);
        Assert.NotNull(focus.Current);
        Type(Key.Escape);
        Assert.Null(focus.Current);

        void TypeUntil(Key key, Func<bool> isThere)
        {
            // Asks before each key, so nothing is typed if the goal is already reached, and gives
            // up after 20 keys so that an unreachable button fails the test instead of hanging it.
            for (var i = 0; i < 20 && !isThere(); i++)
                Type(key);
            Assert.True(isThere());
        }

        void Type(Key key) => PlayedByKeysTests.Type(played, key);
    }

    /// <summary>It shows at once which button the keys would press, and a Space that was meant for a block doesn't.</summary>
    [Fact]
    public void Who_has_cleared_the_level_with_keys_sees_the_way_on()
    {
        using var played = new PlayedGame(PlayedGame.At(12));
        Assert.True(played.Player.WaitForLevel());
        // An arrow key marks the player as one who uses keys; the focus on Continue must then
        // appear without a further key.
        Type(played, Key.Right);
        played.ClearUntil(0);
        var focus = played.Game.Host.Interface.Focus;
        Assert.True(played.Player.WaitFor(() => focus.Current is UiButton { Text: "Continue" }));
        // The first Space comes right after the button got the focus and must leave the popup
        // open. The second, 0.6 seconds later, presses it.
        Type(played, Key.Space);
        Assert.True(ModalService.Instance.HasAnyModalUi);
        Type(played, Key.Space);
        Assert.False(ModalService.Instance.HasAnyModalUi);
    }

    [Fact]
    public void A_break_keeps_the_keys_from_the_pile_behind_it()
    {
        using var played = new PlayedGame(PlayedGame.At(12));
        Assert.True(played.Player.WaitForLevel());
        var paid = false;
        AdService.Instance.ShowRewardedVideo(new AdCallParameters("level", "test"), _ =>
            paid = true
        );
        played.Player.Wait(1);
        Type(played, Key.Space);
        // About 1.6 seconds have passed and Space must not have cut the ad short; after four more
        // the reward has to be there.
        Assert.False(paid);
        played.Player.Wait(4);
        Assert.True(paid);
        // No block has moved out, so the Space didn't reach the pile either.
        Assert.Equal(0, PlayedGame.World.GetGroup(GameMatcher.MovedOut).Count);
    }

    static void Type(PlayedGame played, Key key)
    {
        played.Game.Host.Keyboard.Press(key);
        played.Game.Host.Keyboard.Release(key);
        played.Player.Wait(0.6);
    }
}
