/*
 * Shows the countdown of a copy on the board and sells it. Build lays out a label, a bar and a
 * button with the price; Refresh keeps the first two up to date, and the button leads through Buy
 * to DupeService. It all hangs on the dupe component of Thing: without it the activation goes no
 * further, Buy returns at once and Refresh collapses the panel.
 */
using Tormel.Game.Builder.Effects;
using Tormel.Game.Builder.Formats;
using Tormel.Game.Builder.Panels;
using Tormel.Game.Builder.Time;

namespace Tormel.Game.Builder.Dupes;

/// <summary>What a copy costs, and how long it waits.</summary>
sealed class DupePanel() : BoardPanel("dupe")
{
    readonly Bar time = new(1) { From = Tones.Sun, To = Tones.Sun };
    readonly UiLabel left = Kit.Text("", UiLabelStyle.Small, TextAlign.Center);

    protected override void Build()
    {
        Put(
            left,
            time.Sized(220, 28),
            Kit.Button(
                    Buy,
                    UiButtonStyle.Mint,
                    Kit.Icon("gem", 56),
                    Kit.Text(Kit.Grouped(Thing.dupe.Cost), new(48, FontWeight.Black, Tones.Ink))
                )
                .Sized(220, 100)
        );
        ExpandAndCollapse(4);
    }

    void Buy()
    {
        // The component is checked first because TryPurchase reads the cost from it.
        if (!Thing.hasDupe || !DupeService.TryPurchase(Contexts, Thing))
            return;
        Sounds.Play(Configs.BrisquellEffects.UnlockAudio);
        BoardEffects.Play(
            Configs.BrisquellEffects.PremiumUnlockEffect,
            Thing.brisquellPosition3.Value
        );
    }

    /// <summary>One that was bought has no price any more.</summary>
    public override void OnActivatedBoardObject(BrisquellEntity entity)
    {
        if (Thing.hasDupe)
            base.OnActivatedBoardObject(entity);
    }

    protected override void Refresh()
    {
        if (!Thing.hasDupe)
        {
            Collapse();
            return;
        }
        // Stays at 0 if the end has passed while the component is still there.
        var seconds = (int)Math.Max(0, Thing.dupe.ExpirationTime - Contexts.TotalSeconds);
        left.LocalizeTextKey = ConversionUtils.ToShortTimer(seconds);
        // With 45 of 90 seconds left the bar stands at 0.5; without the cast, whole-number
        // division would give 0.
        time.Value = seconds / (float)Configs.Brisquell.Dupes.Duration;
    }
}
