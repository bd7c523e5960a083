/*
 * Shows how long the season still runs and colours itself by urgency. It listens for countdowns
 * and reads the time from the pass at each one. Text is shared with the season's entry on the main
 * screen, so both show the same wording.
 */
using SkiaSharp;

namespace Tormel.Game.Features.BattlePass.Screens;

/// <summary>A clock and the time that the season still has. It turns red when that gets short.</summary>
sealed class TimePill : Row, IAnyBattlePassCountdownListener
{
    readonly BattlePassEntity pass;
    readonly UiLabel label = Kit.Text("", new(38, FontWeight.Black, Tones.White));
    bool isUrgent;

    public TimePill(BattlePassEntity pass, Scope scope)
    {
        this.pass = pass;
        Height = 66;
        Padding = new(16, 0, 26, 0);
        Spacing = 12;
        this.Put(Kit.Icon("clock", 42, Tones.White), label);
        scope.Listen<IAnyBattlePassCountdownListener>(this);
        Show();
    }

    /// <summary>Always in one line.</summary>
    public static string Text(BattlePassEntity pass) =>
        pass.hasBattlePassCountdown
            ? TimeText
                .Units(TimeSpan.FromSeconds(pass.battlePassCountdown.Value), digits: 2, least: 2)
                .Replace(' ', '\u00A0')
            : Localization.KeyBattlePassEventEnded;

    public void OnAnyBattlePassCountdown(BattlePassEntity entity, double value)
    {
        // Countdowns of other passes arrive here too.
        if (entity == pass)
            Show();
    }

    void Show()
    {
        label.LocalizeTextKey = Text(pass);
        // A season without a countdown has ended and counts as urgent. Otherwise the limit is
        // turned from minutes into seconds: with 60 minutes the pill is coral below 3600 and not
        // yet at 3600 itself.
        isUrgent =
            !pass.hasBattlePassCountdown
            || pass.battlePassCountdown.Value
                < pass.battlePassConfig.Value.CountdownMinutesTillUrgency * 60.0;
        Redraw();
    }

    protected override void Draw(SKCanvas canvas) =>
        canvas.FillBox(
            Shapes.Box(0, 0, Size.X, Size.Y),
            Size.Y / 2,
            isUrgent ? Tones.Coral.Now() : pass.battlePassConfig.Value.Look.Lip.WithAlpha(0.62f)
        );
}
