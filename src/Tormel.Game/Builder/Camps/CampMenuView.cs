/*
 * Lists a card for each board in the selected world, open or closed, above a shared fill bar and
 * two collect buttons. Refresh reads the state from CampService again and again, so the view has
 * no timer of its own. A button doesn't pay out: it creates a request entity, which CampFeature
 * answers, and the next Refresh shows the result.
 */
using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Formats;
using Tormel.Game.Builder.Stage;
using Tormel.Game.Builder.Tickets;
using CurrencyCounter = Tormel.Game.Builder.Stage.CurrencyCounter;

namespace Tormel.Game.Builder.Camps;

/// <summary>The finished boards of the world, what they make, and the button that brings it home.</summary>
[ViewAsset("CampMenu")]
public sealed class CampMenuView : FullScreen
{
    UiLabel amount = null!;
    UiIcon coin = null!;
    UiButton collect = null!;
    BreakButton collectDouble = null!;
    Bar fill = null!;
    /// <summary>
    /// The amount at the last Refresh, kept to notice when it grows.
    /// </summary>
    BigInteger shown;

    protected override string Title => Localization.KeyBuilderCamps;

    protected override void Build()
    {
        Above(
            Kit.Row(
                CurrencyCounter.Create(BrisquellCurrencyType.SoftCurrency, "coin", 10, null),
                CurrencyCounter.Create(BrisquellCurrencyType.HardCurrency, "gem", 1, null)
            )
        );
        // Cards are chosen once, here: a camp that is put up while the menu is open still shows as
        // closed until the menu is built again.
        foreach (var board in CampService.WorldOf(Contexts).Sequence)
            Add(
                CampService.CampOf(Contexts, board) is { } camp
                    ? new CampCard(Contexts, board, camp)
                    : new ClosedCard(
                        CampCard.NameOf(Contexts, board),
                        Localization.KeyBuilderCampNoneText
                    )
            );
        amount = Kit.Text("", UiLabelStyle.CardTitle, TextAlign.Center);
        fill = new Bar(0)
        {
            From = Tones.Sun,
            To = Tones.Sun,
            Track = Tones.Surface,
        };
        collect = Kit.MainButton(Localization.KeyAnswerCollect, () =>
            Collect(collect, isDoubled: false)
        );
        collectDouble = new BreakButton(
            "bql_offline_earnings",
            () => Collect(collectDouble, isDoubled: true),
            "x2"
        );
        var buttons = Kit.Row(collectDouble.Sized(330, 140), collect.Sized(560, 140));
        buttons.Spacing = 28;
        coin = Kit.Icon("coin", 56);
        Below(Kit.Row(coin, amount), fill.Sized(918, 44), buttons);
        // Refreshing hangs on the bar, but it updates the whole footer.
        fill.Add(new Refreshing(Refresh));
    }

    void Refresh()
    {
        // False during the rest after a collection. The amount is then 0, and the time left is
        // shown in its place.
        var isReady = CampService.IsCampCollectionAvailable(Contexts);
        collect.IsEnabled = collectDouble.IsEnabled = isReady;
        fill.Value = CampService.FillOf(Contexts);
        var coins = CampService.GetCurrentCollectableAmount(Contexts);
        coin.Active = isReady;
        amount.LocalizeTextKey = isReady
            ? "+" + ConversionUtils.ToAA(coins)
            : Localization.Current.BuilderCampWait(
                ConversionUtils.ToPrettyLongTimer((int)CampService.SecondsLeft(Contexts))
            );
        // No punch when the amount first appears or drops to 0 after a collection, just when coins
        // are added to some already shown.
        if (coins > shown && shown > 0)
            Timeline.In(Scope).Then(Tweens.PunchScale(amount, new(0.25f), 0.2f, 10));
        shown = coins;
    }

    /// <summary>
    /// The middle of the pressed button goes along as the place from which CampFeature animates the
    /// coins.
    /// </summary>
    void Collect(Element button, bool isDoubled) =>
        Contexts
            .brisquell.CreateEntity()
            .AddBrisquellRequestCampCollection(isDoubled, new(button.ScreenRect.Center, 0));
}
