using Tormel.Game.Builder.Analytics;
using Tormel.Game.Builder.Effects;
using Tormel.Game.Builder.Formats;
using Tormel.Game.Builder.Links;
using Tormel.Game.Builder.Tickets;
using Tormel.Game.Builder.Workers;

namespace Tormel.Game.Builder.Boosts;

/// <summary>Offers a helper. While it works, this shows how long it stays, and gives it more time; then, how long it rests.</summary>
[ViewAsset("ActivateWorkersPopup")]
[ViewAsset("Brisquell DuplicatorOfferPopup")]
[ViewAsset("Brisquell IdleOfferPopup")]
[ViewAsset("Brisquell GenericBoosterOfferPopup")]
public sealed class HelperPopup : SimplePopup
{
    Helper helper = null!;
    Element work = null!;
    Bar time = null!;
    UiLabel left = null!;
    UiLabel backIn = null!;
    Column offer = null!;
    UiLabel duration = null!;

    protected override void Build()
    {
        var opened = this.BuilderEntity().visualAsset.Value.Split('/');
        helper = Helpers.Named(opened[0]);
        time = new Bar { From = Tones.Sun, To = Tones.Sun };
        left = Kit.Text("", UiLabelStyle.Caption);
        work = Kit.Well(Kit.Icon("clock", 64, Tones.Accent), time.Growing(), left);
        backIn = Kit.Text("", UiLabelStyle.Caption);
        duration = Kit.Copy(
            Localization.Current.BrisquellGenericBoosterOfferPopupDurationDescription(
                ConversionUtils.ToPrettyLongTimer(helper.Seconds)
            )
        );
        offer = Kit.Column(duration);
        offer.Spacing = Card.Spacing;
        // Who works here to no purpose now isn't asked to stay longer.
        if (!helper.IsRunning || helper.IsOpen())
            AddButtons(opened[1]);
        Figure(helper.Picture, 600);
        Add(Kit.Heading(Kit.Title(helper.Title), Kit.Subtitle(helper.Text())), work, backIn, offer);
        CloseButton();
        Refresh();
    }

    void AddButtons(string how)
    {
        var state = helper.IsRunning ? "from_active" : "from_inactive";
        var ways = new WaysToPay
        {
            Break = new("brisquell", helper.AdLocation, $"{state}, {how}"),
            Details = helper.Id,
            Price = helper.Price,
            Call = helper.Call,
            Grant = Take,
            Left = Close,
        };
        if (helper.IsFree())
        {
            offer.Put(ways.ForNothing());
            return;
        }
        var isForGems = Configs.BrisquellRewardedVideos.BoosterPurchaseByHardCurrencyEnabled;
        if (TicketService.HasAny && !helper.AlwaysOffersBreak)
            offer.Put(ways.ForTicket());
        else
        {
            var pause = ways.ForBreak();
            pause.IsEnabled = helper.Boost.Total < helper.MostSeconds;
            offer.Put(pause);
        }
        if (TicketService.HasAny && helper.AlwaysOffersBreak)
            offer.Put(ways.ForTicket(isMain: false));
        else if (isForGems || helper.AlwaysOffersBreak)
            offer.Put(ways.ForGems());
    }

    void Take(string how)
    {
        if (helper.Id == ActivateWorkersFeature.HelperId)
            Tracking.Instance.TrackPopupFlow(PopupFlowType.ActiveWorker, "", how);
        helper.Grant();
        if (helper.Seconds > 0)
            Contexts.brisquell.CreateEntity().AddRequestUiEffect(UiEffectType.BoostActive);
        Close();
    }

    protected override void OnUpdate()
    {
        if (IsLinked)
            Refresh();
    }

    /// <summary>Its work and its rest may end while the player looks.</summary>
    void Refresh()
    {
        work.Active = helper.IsRunning;
        offer.Active = !helper.Rest.IsRunning;
        duration.Active = !helper.IsRunning && helper.Seconds > 0;
        backIn.Active = !work.Active && !offer.Active;
        if (backIn.Active)
            backIn.LocalizeTextKey = helper.BackIn;
        if (!work.Active)
            return;
        time.Value = helper.Boost.Remaining / helper.Boost.Total;
        left.LocalizeTextKey = TimeText.Countdown(TimeSpan.FromSeconds(helper.Boost.Remaining));
    }
}
