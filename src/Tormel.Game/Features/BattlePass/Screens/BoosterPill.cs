/*
 * Shows the multiplier and the remaining time of a token booster, and hides while none runs. Both
 * listeners end in Show, which reads everything from the pass and not from the event. A countdown
 * that brings the pill from hidden to visible also opens the tooltip; the call in the constructor
 * does not, so a booster that was already running stays quiet.
 */
using SkiaSharp;

namespace Tormel.Game.Features.BattlePass.Screens;

/// <summary>How many times tokens count at the moment, and for how long. A press explains it.</summary>
sealed class BoosterPill
    : UiButtonBase,
        IAnyBattlePassTokensBoosterCountdownListener,
        IAnyBattlePassTokensBoosterRemovedListener
{
    /// <summary>
    /// Half an hour, 1800 seconds. At or below it the pill turns from violet to coral.
    /// </summary>
    const double UrgentSeconds = 30 * 60;

    readonly BattlePassEntity pass;
    readonly Row row;
    readonly UiLabel times = Kit.Text("", new(38, FontWeight.Black, Tones.White));
    readonly UiLabel time = Kit.Text("", new(38, FontWeight.Black, Tones.White));
    bool isUrgent;

    public BoosterPill(BattlePassEntity pass, Scope scope)
        : base("booster")
    {
        this.pass = pass;
        Height = 66;
        row = Kit.Row(
            new Picture(pass.battlePassConfig.Value.Look.Token).Sized(60, 60),
            times,
            time
        );
        row.Spacing = 12;
        row.Padding = new(10, 0, 24, 0);
        row.Fill();
        this.Put(row);
        AddClickListener(_ => Explain());
        scope.Listen<IAnyBattlePassTokensBoosterCountdownListener>(this);
        scope.Listen<IAnyBattlePassTokensBoosterRemovedListener>(this);
        Active = false;
        Show(explains: false);
    }

    /// <summary>"x2", or nothing while tokens count once.</summary>
    public static string Multiplier(BattlePassEntity pass) =>
        pass.hasBattlePassTokensBooster ? $"x{pass.battlePassTokensBooster.Value}" : "";

    public void OnAnyBattlePassTokensBoosterCountdown(BattlePassEntity entity, double value)
    {
        if (entity == pass)
            Show(explains: true);
    }

    /// <summary>
    /// Needs no check of the entity: Show looks at its own pass, so a booster removed elsewhere
    /// changes nothing here.
    /// </summary>
    public void OnAnyBattlePassTokensBoosterRemoved(BattlePassEntity entity) =>
        Show(explains: false);

    /// <param name="explains">One that begins while the player looks says what it is.</param>
    void Show(bool explains)
    {
        // Has to be read before the next line overwrites it, or a booster that has just begun
        // could not be told from one already shown.
        var wasActive = Active;
        Active = pass.hasBattlePassTokensBooster;
        // Leaves before the countdown is read, as that belongs to a running booster.
        if (!Active)
            return;
        var left = TimeSpan.FromSeconds(pass.battlePassTokensBoosterCountdown.Value);
        times.LocalizeTextKey = Multiplier(pass);
        // 5400 seconds become "01:30h".
        time.LocalizeTextKey = $"{left:hh\\:mm}h";
        isUrgent = left.TotalSeconds <= UrgentSeconds;
        Redraw();
        if (!wasActive && explains)
            Explain();
    }

    /// <summary>
    /// Reads the booster's value, so one must be running. Show calls it after checking that, and a
    /// press needs a visible pill.
    /// </summary>
    void Explain() =>
        Tooltip.Show(
            this,
            Localization.Current.BattlePassBooster($"{pass.battlePassTokensBooster.Value}")
        );

    protected override bool GivesWay => true;

    protected override Vector2 Measure(float width) => row.Needs();

    /// <summary>
    /// New texts change the width of the row, which Measure reports as the pill's own, so the
    /// change is passed on.
    /// </summary>
    protected override void ChildNeedsChanged() => ContentChanged();

    protected override void Draw(SKCanvas canvas)
    {
        var box = Shapes.Box(0, 0, Size.X, Size.Y);
        canvas.FillBox(box, Size.Y / 2, isUrgent ? Tones.Coral.Now() : Tones.Violet.Now());
        // Some seasons have a violet header.
        canvas.Outline(box, Size.Y / 2, Color.White.WithAlpha(0.4f), 3);
        if (ShowsFocus)
            canvas.DrawFocus(box, Size.Y / 2);
    }
}
