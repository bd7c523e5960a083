/*
 * Builds a list of a sound row, the sections that SettingsSections makes and a version line. The
 * muted flag of the audio context is the truth about sound: pressing the row flips it, and the
 * listeners then turn the switch.
 */
using Tormel.Game.Ui.Views;
using static Tormel.Game.Ui.Kit;

namespace Tormel.Game.Ui.Settings;

/// <summary>Sound, what features add, and the version.</summary>
[ViewAsset("SettingsScreen")]
public sealed class SettingsScreenView : FullScreen, IAnyMutedListener, IAnyMutedRemovedListener
{
    const float RowDelay = 0.03f;

    UiSwitch sound = null!;

    protected override string Title => "Settings";

    protected override void Build()
    {
        Scope.Listen<IAnyMutedListener>(this);
        Scope.Listen<IAnyMutedRemovedListener>(this);
        // The switch lets presses through to its row, whose ToggleSound handles them.
        sound = new() { CatchesPointer = false };
        sound.SetIsToggled(!Contexts.audio.isMuted, animated: false);
        Add(SettingsRow("sound", "Sound", sound, ToggleSound));
        foreach (var section in SettingsSections.Make())
            Add(section);
        Add(Caption($"Tormel {typeof(Contexts).Assembly.GetName().Version?.ToString(3)}"));
    }

    /// <summary>
    /// The switch means sound on, so it shows the opposite of muted.
    /// </summary>
    public void OnAnyMuted(AudioEntity entity) => sound.SetIsToggled(false, animated: true);

    public void OnAnyMutedRemoved(AudioEntity entity) => sound.SetIsToggled(true, animated: true);

    protected override void MoveIn(Timeline motion, bool isResuming)
    {
        base.MoveIn(motion, isResuming);
        // The rows come in only at the first opening, not when the screen resumes.
        if (isResuming)
            return;
        // Each row starts 0.03 seconds after the one before, so the fifth starts at 0.12.
        var rows = List.Children.Select(
            (row, i) => new EntranceRow(i * RowDelay, row, 50, Clickable: true)
        );
        Entrance.Play(Scope, [.. rows]).Unscaled = true;
    }

    void ToggleSound()
    {
        Contexts.audio.isMuted = !Contexts.audio.isMuted;
        // Read after the flip, so the new state is reported.
        Tracking.Instance.TrackButtonClicked("sound", Contexts.audio.isMuted ? "off" : "on");
    }
}
