/*
 * Shows level, stars, income and remaining time of one building, with a button for the next level.
 * Build makes the elements once, and Refresh fills them from the timer and the config. The button
 * only sets a request on the entity; IdleUpgradeSystem takes the payment and raises the level.
 */
using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Formats;
using Tormel.Game.Builder.Panels;
using Tormel.Game.Builder.Time;

namespace Tormel.Game.Builder.Idle;

/// <summary>What a building earns, when it pays next, and what a better one costs.</summary>
sealed class IdlePanel() : BoardPanel("building")
{
    readonly UiLabel level = Kit.Text("", UiLabelStyle.Small, TextAlign.Center);
    readonly UiLabel income = Kit.Text("", new(52, FontWeight.Black, Tones.Ink));
    readonly UiLabel left = Kit.Text("", UiLabelStyle.Small);
    readonly Bar time = new(0) { From = Tones.Sun, To = Tones.Sun };
    readonly UiLabel cost = Kit.Text("", new(48, FontWeight.Black, Tones.Ink));
    readonly UiLabel best = Kit.Text(
        Localization.KeyBuilderIdleBest,
        UiLabelStyle.Small,
        TextAlign.Center
    );
    readonly Row stars = Kit.Row();
    /// <summary>
    /// Empty until Build has run, so Refresh must not come before it.
    /// </summary>
    UiButton upgrade = null!;

    IdleObjectConfig Building => Contexts.brisquell.idleMap.Value[Thing.objectId.Value];

    protected override void Build()
    {
        upgrade = Kit.Button(
            () => Thing.isRequestIdleUpgrade = true,
            UiButtonStyle.Mint,
            Kit.Icon("up", 48),
            Kit.Icon("coin", 56),
            cost
        );
        stars.Spacing = 6;
        // One icon for each level that carries a star, reached or not; Refresh only changes how
        // strongly they show.
        for (var i = Building.Levels.Count(static level => level.Star); i > 0; i--)
            stars.Put(Kit.Icon("star", 44));
        var pay = Kit.Row(Kit.Icon("coin", 60), income, left);
        pay.Spacing = 14;
        Put(level, stars, pay, time.Sized(300, 24), upgrade.Sized(330, 108), best);
    }

    public override void OnActivatedBoardObject(BrisquellEntity entity)
    {
        // Asked before the base call, so the sound plays only if the panel wasn't open yet.
        if (!IsExpanded)
            Sounds.Play(Configs.BrisquellEffects.IdleUiOpenAudio);
        base.OnActivatedBoardObject(entity);
    }

    protected override void Refresh()
    {
        if (!Thing.hasIdleTimer)
            return;
        var timer = Thing.idleTimer;
        var now = Building.GetLevel(timer.Level);
        // A payout can be overdue for a moment, as CollectIdleSystem checks only at intervals; the
        // label then stays at 0.
        var wait = Math.Max(0, timer.NextCollectable - Contexts.TotalSeconds);
        // Levels count from 0, but the player sees them from 1.
        level.LocalizeTextKey = Localization.Current.BuilderIdleLevel($"{timer.Level + 1}");
        income.LocalizeTextKey =
            "+" + ConversionUtils.ToAA(now.GetReward(Contexts, Thing.workerLevel.Value));
        left.LocalizeTextKey = ConversionUtils.ToSecondsTimer((int)wait);
        // From 100 to 110 with 3 seconds left the bar stands at 0.7. The 1 in Math.Max keeps an
        // interval of 0 from dividing by zero.
        time.Value = 1 - wait / (float)Math.Max(1, timer.NextCollectable - timer.Value);
        var lit = Building.StarLevelsFilled(timer.Level);
        // With 2 stars reached out of 5, the first 2 are fully visible and the other 3 faint.
        for (var i = 0; i < stars.Children.Count; i++)
            ((Element)stars.Children[i]).Alpha = i < lit ? 1 : 0.22f;
        // The same GetCost is used for the payment, so the price shown is the price taken.
        var price = now.GetCost(Contexts);
        cost.LocalizeTextKey = ConversionUtils.ToAA(price);
        best.Active = Building.IsLastLevel(timer.Level);
        upgrade.Active = !best.Active;
        upgrade.IsEnabled = Contexts.brisquell.CanAfford(BrisquellCurrencyType.SoftCurrency, price);
    }
}
