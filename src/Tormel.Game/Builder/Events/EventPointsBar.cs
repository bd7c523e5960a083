using Tormel.Game.Builder.Effects;
using Tormel.Game.Builder.Stage;

namespace Tormel.Game.Builder.Events;

/// <summary>Shown on the board of an event: its points fly in here, up to the next prize.</summary>
sealed class EventPointsBar : Element, IAnyPlayerEventPointsAnimationListener
{
    readonly Contexts contexts;
    readonly Scope scope = Host.Current.Scope.Child("event points");
    readonly Bar bar = new() { From = Tones.UnderTextStart, To = Tones.UnderTextEnd };
    readonly BarText points = new();
    readonly Badge sign = new("", 76) { Tone = Tones.Violet };
    readonly Element face = new("face");
    double arrivesAt;
    int shown = -1;

    public EventPointsBar(Contexts contexts)
        : base("event points")
    {
        this.contexts = contexts;
        SizeDelta = new(230, 52);
        bar.Fill();
        sign.Put(Kit.Icon("fireworks", 44, Tones.White).At(new(0.5f)));
        face.Put(bar, points, sign.At(new(0, 0.5f)));
        this.Put(face);
        face.Fill();
        Add(new Refreshing(Refresh));
        scope.Listen<IAnyPlayerEventPointsAnimationListener>(this);
    }

    void Refresh()
    {
        face.Active =
            TimedEventsService.IsOnEventBoard(contexts)
            && TimedEventsService.Running(contexts) != null;
        if (!face.Active || arrivesAt > Host.Current.Clock.UnscaledTime)
            return;
        var have = contexts.brisquell.playerEventPoints.Value;
        if (have == shown)
            return;
        if (shown >= 0)
            Timeline.In(Host.Current.Scope).Then(Tweens.PunchScale(points, new(0.25f), 0.3f, 10));
        shown = have;
        var prizes = TimedEventsService.Running(contexts)!.Rewards;
        var next = prizes.FirstOrDefault(prize => prize.Points > have)?.Points ?? have;
        bar.FillTo(next > 0 ? have / (float)next : 0);
        points.LocalizeTextKey =
            have < next ? $"{Kit.Grouped(have)} / {Kit.Grouped(next)}" : Kit.Grouped(have);
    }

    public void OnAnyPlayerEventPointsAnimation(
        BrisquellEntity entity,
        int amount,
        Vector3 source,
        PointsAnimationType type
    ) =>
        arrivesAt = GainFlight.Begin(
            scope,
            "fireworks",
            amount,
            source,
            type == PointsAnimationType.Multiplied,
            sign
        );

    protected override void Destroyed()
    {
        base.Destroyed();
        scope.End();
    }
}
