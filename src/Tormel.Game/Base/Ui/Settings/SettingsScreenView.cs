/*
 * Lists the settings from top to bottom: two switches, the rows that features have registered,
 * then the menu rows and the version. The switches read their state through functions and keep no
 * copy, so the audio context and FullScreenSystem remain the source of truth.
 */
using Tormel.Game.Base.App;
using Tormel.Game.Base.Rating;
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Base.Ui.Settings;

/// <summary>Sound, the window, what features add, and the version.</summary>
[ViewAsset("SettingsScreen")]
public sealed class SettingsScreenView : FullScreen
{
    static AudioContext Audio => Contexts.sharedInstance.audio;

    /// <summary>Opens the screen that the tuning names, as a rule this one.</summary>
    public static void Open() =>
        Contexts.sharedInstance.game.CreateGameScreen(Configs.Ui.SettingsScreenView.Name);

    protected override string Title => Localization.KeySettingsTitle;

    protected override bool IsShort => true;

    protected override void Build()
    {
        Add(
            SwitchRow(
                "sound",
                Localization.KeySettingsSoundButton,
                () => !Audio.isMuted,
                SwitchSound
            ),
            SwitchRow(
                "full-screen",
                Localization.KeySettingsFullScreenButton,
                () => FullScreenSystem.IsOn,
                SwitchFullScreen
            )
        );
        // Features are asked at each build, and those that answer null add no row.
        foreach (var section in SettingsSections.Make())
            Add(section);
        Add(
            MenuRow("eye", Localization.KeySettingsGdprOptOutButton, Kestrune.ShowSettingsView),
            MenuRow("heart-plain", Localization.KeySettingsRateButton, Rate),
            MenuRow("exit", Localization.KeySettingsQuitButton, CorvaneService.Instance.Leave),
            Text($"Tormel {AppVersion.Text}", UiLabelStyle.Caption, TextAlign.Center)
        );
    }

    static void SwitchSound()
    {
        // The context stores the opposite of what the row shows: sound on means isMuted is false.
        Audio.isMuted = !Audio.isMuted;
        Note("sound", !Audio.isMuted);
    }

    static void SwitchFullScreen()
    {
        // The setter both saves the choice and applies it to the display.
        FullScreenSystem.IsOn = !FullScreenSystem.IsOn;
        Note("full_screen", FullScreenSystem.IsOn);
    }

    static void Rate()
    {
        Tracking.Instance.TrackButtonClicked("appstore_rating");
        AppRatingService.RateUserInitiated("settings_menu");
    }

    /// <summary>
    /// Called after the change, so it reports the new state: turning the sound off sends "sound"
    /// with "off".
    /// </summary>
    static void Note(string button, bool isOn) =>
        Tracking.Instance.TrackButtonClicked(button, isOn ? "on" : "off");
}
