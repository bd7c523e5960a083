using SkiaSharp;
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Effects;
using Tormel.Game.Builder.Level;

namespace Tormel.Game.Builder.Stage;

/// <summary>The player's level in a star, and how far the next one is. Experience flies into it.</summary>
sealed class LevelBar : Element, IAnyPlayerXpAnimationListener
{
    readonly Contexts contexts;
    readonly Scope scope = Host.Current.Scope.Child("level bar");
    readonly Bar bar = new() { From = Tones.UnderTextStart, To = Tones.UnderTextEnd };
    readonly BarText xp = new();
    readonly Badge level = new("1", 76) { Tone = Tones.Violet };
    (int Level, int Xp, bool CanGain) shown;
    double arrivesAt;

    public LevelBar(Contexts contexts)
        : base("level bar")
    {
        this.contexts = contexts;
        SizeDelta = new(400, 52);
        bar.Fill();
        this.Put(bar, xp, level.At(new(0, 0.5f), x: -30).PivotAt(0, 0.5f));
        scope.Listen<IAnyPlayerXpAnimationListener>(this);
    }

    public void Refresh()
    {
        var builder = contexts.brisquell;
        if (builder.isPrestigeUiUpdateBlocker || !builder.hasLoadedBoard)
            return;
        Active = builder.loadedBoard.UsesXp;
        var now = (
            builder.playerLevel.Value,
            builder.playerXp.Value,
            PlayerLevelService.CanGainXp(contexts)
        );
        if (!Active || now == shown || arrivesAt > Host.Current.Clock.UnscaledTime)
            return;
        var isNewLevel = shown.Level > 0 && now.Item1 > shown.Level;
        shown = now;
        var required = Configs.Brisquell.GetXpRequiredToLevelUp(shown.Level);
        bar.FillTo(shown.CanGain ? Math.Min(1, shown.Xp / (float)required) : 1);
        xp.LocalizeTextKey = shown.CanGain
            ? Localization.Current.BrisquellPlayerLevelXp(
                Kit.Grouped(shown.Xp),
                Kit.Grouped(required)
            )
            : Localization.KeyBrisquellPlayerLevelXpMax;
        level.Text = Kit.Grouped(shown.Level);
        if (!isNewLevel)
            return;
        Sounds.Play(Configs.BrisquellEffects.TriggerAudio);
        Timeline.In(Host.Current.Scope).Then(Tweens.PunchScale(level, new(0.5f, 0.5f, 0), 0.5f));
    }

    public void OnAnyPlayerXpAnimation(
        BrisquellEntity entity,
        int amount,
        Vector3 source,
        XpAnimationType type
    ) =>
        arrivesAt = GainFlight.Begin(
            scope,
            "star",
            amount,
            source,
            type == XpAnimationType.Multiplied,
            level
        );

    protected override float Bleed => 40;

    protected override void Draw(SKCanvas canvas) =>
        Shades.Chip(canvas, Shapes.Box(0, 0, Size.X, Size.Y), Size.Y / 2);

    protected override void Destroyed()
    {
        base.Destroyed();
        scope.End();
    }
}
