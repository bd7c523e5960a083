using SkiaSharp;
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Effects;
using Tormel.Game.Builder.Level;
using Tormel.Game.Builder.Orders;

namespace Tormel.Game.Builder.Stage;

/// <summary>The player's level in a star, and how far the next one is. Experience flies into it.</summary>
sealed class LevelBar : Element, IAnyPlayerXpAnimationListener, IAnyPlayerLevelAnimationListener
{
    /// <summary>Seconds after which a new level shows itself, if nothing brings it along.</summary>
    const double Patience = 2.5;

    readonly Contexts contexts;
    readonly Scope scope = Host.Current.Scope.Child("level bar");
    readonly Bar bar = new() { From = Tones.UnderTextStart, To = Tones.UnderTextEnd };
    readonly BarText xp = new();
    readonly Badge level = new("1", 76) { Tone = Tones.Violet };
    (int Level, int Xp, bool CanGain, int Wishes) shown;
    double arrivesAt;

    /// <summary>When the number of a new level lands; 0 = there is none on its way.</summary>
    double levelLandsAt;

    public LevelBar(Contexts contexts)
        : base("level bar")
    {
        this.contexts = contexts;
        SizeDelta = new(400, 52);
        bar.Fill();
        this.Put(bar, xp, level.At(new(0, 0.5f), x: -30).PivotAt(0, 0.5f));
        scope.Listen<IAnyPlayerXpAnimationListener>(this);
        scope.Listen<IAnyPlayerLevelAnimationListener>(this);
    }

    /// <summary>What counts while the wonder has wishes.</summary>
    BeaconOrderComponent? Order =>
        BeaconOrderService.GetBeaconOrderForCurrentBoard(contexts.brisquell)
            is { beaconOrder.Status: OrderStatus.Active or OrderStatus.Completed } order
            ? order.beaconOrder
            : null;

    public void Refresh()
    {
        var builder = contexts.brisquell;
        if (builder.isPrestigeUiUpdateBlocker || !builder.hasLoadedBoard)
            return;
        Active = builder.loadedBoard.UsesXp;
        var now = (
            builder.playerLevel.Value,
            builder.playerXp.Value,
            PlayerLevelService.CanGainXp(contexts),
            Order?.CompletedIds.Count ?? -1
        );
        var time = Host.Current.Clock.UnscaledTime;
        if (!Active || now == shown || arrivesAt > time)
            return;
        var isNewLevel = shown.Level > 0 && now.Item1 > shown.Level;
        if (isNewLevel)
        {
            if (levelLandsAt == 0)
                levelLandsAt = time + Patience;
            if (levelLandsAt > time)
            {
                bar.FillTo(1);
                return;
            }
        }
        levelLandsAt = 0;
        Show(now, isNewLevel);
    }

    void Show((int, int, bool, int) now, bool isNewLevel)
    {
        shown = now;
        var required = Configs.Brisquell.GetXpRequiredToLevelUp(shown.Level);
        var wishes = contexts.brisquell.loadedBoard.Value.Quest?.Order.Count ?? 0;
        (var share, xp.LocalizeTextKey) = shown switch
        {
            { Wishes: >= 0 } => (
                shown.Wishes / (float)wishes,
                Localization.Current.BuilderWonderWishes($"{shown.Wishes}", $"{wishes}")
            ),
            { CanGain: true } => (
                Math.Min(1, shown.Xp / (float)required),
                Localization.Current.BrisquellPlayerLevelXp(
                    Kit.Grouped(shown.Xp),
                    Kit.Grouped(required)
                )
            ),
            _ => (1, Localization.KeyBrisquellPlayerLevelXpMax),
        };
        bar.FillTo(share);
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

    public void OnAnyPlayerLevelAnimation(BrisquellEntity entity, Vector3 value) =>
        levelLandsAt = LevelFlight.Begin(
            (Element)Parent!,
            contexts.brisquell.playerLevel.Value,
            new(value.X, value.Y),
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
