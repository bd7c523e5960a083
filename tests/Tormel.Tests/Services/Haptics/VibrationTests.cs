/*
 * Checks that the vibration setting is offered only with a gamepad that can shake, and that it
 * governs the feedback. A counting fake stands in for the gamepad, and the player presses the
 * button in the settings.
 */
using Tormel.Engine;
using Tormel.Engine.Input;
using Tormel.Engine.Storage;
using Tormel.Game.Base.Haptics;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Ui.Settings;
using Tormel.Game.Base.Ui.Views;
using Tormel.Game.Main;
using Tormel.Scenes;
using Xunit;

namespace Tormel.Tests.Services.Haptics;

public sealed class VibrationTests
{
    [Fact]
    public void The_settings_switch_it_off_while_there_is_something_to_shake()
    {
        var gamepad = new CountingVibration();
        using var game = TormelGame.Start(
            new HostSettings
            {
                Store = new MemoryStore(),
                ContentFolder = GameHost.Content,
                Vibration = gamepad,
            }
        );
        var player = new Player(game);
        Assert.True(player.WaitForLevel());
        OpenSettings();
        // With no gamepad connected, the button isn't found within the two seconds.
        Assert.False(player.Press("Vibration", seconds: 2));
        ModalService.Instance.CloseAllPopups();
        player.Wait(1);

        gamepad.IsConnected = true;
        // The screen is opened anew, after the gamepad was connected, to show the button.
        OpenSettings();
        player.Wait(1);
        Assert.True(player.Press("Vibration"));
        player.Wait(0.5);
        // Counting starts again here, so that only the impact below matters and not a shake from
        // opening or pressing.
        gamepad.Shakes = 0;
        TapticFeedbackService.Instance.Impact(ImpactFeedback.Heavy);
        Assert.Equal(0, gamepad.Shakes);

        Assert.True(player.Press("Vibration"));
        player.Wait(0.5);
        Assert.NotEqual(0, gamepad.Shakes);
    }

    static void OpenSettings() => Contexts.sharedInstance.game.Open<SettingsScreenView>();

    sealed class CountingVibration : IVibration
    {
        public bool IsConnected { get; set; }
        public int Shakes { get; set; }

        public void Shake(double seconds, float strength) => Shakes++;
    }
}
