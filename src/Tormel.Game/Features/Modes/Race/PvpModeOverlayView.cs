using Tormel.Game.Features.Modes.Framework;
using Tormel.Game.Features.Modes.Framework.Interface;

namespace Tormel.Game.Features.Modes.Race;

/// <summary>The time, the standings, and the count-down before the start.</summary>
[ViewAsset("PvpModeOverlay")]
sealed class PvpModeOverlayView : GameModeGameUiView, IAnyPvpModeScoreboardUpdatedListener
{
    const float Urgent = 10;

    UiLabel time = null!;
    Row standings = null!;
    UiLabel countDown = null!;
    int shownSeconds;
    int shownStep;

    static RaceMode? Race => GameModeManagementService.Running as RaceMode;

    protected override void Build()
    {
        time = Title("");
        Places.UnderTitle.Put(standings = new Row { Spacing = 16 });
        countDown = Kit.Text("", new(340, FontWeight.Black, Tones.Sky), TextAlign.Center)
            .Sized(700, 420);
        countDown.Shadow = new(Configs.Theme.SkyTextShadow, 14);
        Places.Put(countDown.At(new(0.5f), y: 60));
        (shownSeconds, shownStep) = (-1, -1);
        countDown.Active = false;
        Scope.Listen<IAnyPvpModeScoreboardUpdatedListener>(this);
    }

    public void OnAnyPvpModeScoreboardUpdated(GameEntity entity)
    {
        if (Race is not { } race)
            return;
        while (standings.Children.Count < race.Standings.Count)
            standings.Put(new RacerRow(332));
        foreach (var (row, racer) in standings.Children.OfType<RacerRow>().Zip(race.Standings))
            row.Show(racer);
    }

    protected override void OnUpdate()
    {
        if (Race is not { Clock: { } clock, CountDown: { } start })
            return;
        ShowTime((int)MathF.Ceiling(clock.Seconds));
        ShowStep(
            Contexts.game.isPvpModeStartCountDownActive
                ? (int)MathF.Ceiling(start.Seconds / Configs.PvpMode.CountDownStepDuration)
                : 0
        );
    }

    void ShowTime(int seconds)
    {
        if (seconds == shownSeconds)
            return;
        shownSeconds = seconds;
        time.LocalizeTextKey = TimeText.Countdown(TimeSpan.FromSeconds(seconds));
        time.Tone = seconds <= Urgent ? Tones.Sun : Tones.Sky;
    }

    void ShowStep(int step)
    {
        if (step == shownStep)
            return;
        // Three, two, one, and off an octave higher.
        if (step > 0 || shownStep == 1)
            Sounds.Play(Sound.Tab, pitch: step == 0 ? 2 : 1);
        shownStep = step;
        countDown.Active = step > 0;
        countDown.LocalizeTextKey = $"{step}";
        if (step == 0)
            return;
        Timeline.In(Scope).Then(Tweens.PunchScale(countDown, new(0.3f, 0.3f, 0), 0.4f, 3));
    }
}
