using Tormel.Game.Builder.Analytics;
using Tormel.Game.Builder.Effects;
using Tormel.Game.Builder.Formats;
using Tormel.Game.Builder.Links;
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
    Bar time = null!;
    UiLabel left = null!;

    protected override void Build()
    {
        var opened = this.BuilderEntity().visualAsset.Value.Split('/');
        helper = Helpers.Named(opened[0]);
        time = new Bar { From = Tones.Sun, To = Tones.Sun };
        left = Kit.Text("", UiLabelStyle.Caption);
        Figure(helper.Picture, 600);
        Add(Kit.Heading(Kit.Title(helper.Title), Kit.Subtitle(helper.Text())));
        if (helper.IsRunning)
            Add(Kit.Well(Kit.Icon("clock", 64, Tones.Accent), time.Growing(), left));
        else if (helper.Rest.IsRunning)
            Add(left);
        else if (helper.Seconds > 0)
            Add(
                Kit.Copy(
                    Localization.Current.BrisquellGenericBoosterOfferPopupDurationDescription(
                        ConversionUtils.ToPrettyLongTimer(helper.Seconds)
                    )
                )
            );
        if (!helper.Rest.IsRunning)
            AddButtons(opened[1]);
        CloseButton();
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
            Add(ways.ForNothing());
            return;
        }
        var isForGems = Configs.BrisquellRewardedVideos.BoosterPurchaseByHardCurrencyEnabled;
        if (WaysToPay.HasTicket && !helper.AlwaysOffersBreak)
            Add(ways.ForTicket());
        else
        {
            var pause = ways.ForBreak();
            pause.IsEnabled = helper.Boost.Total < helper.MostSeconds;
            Add(pause);
        }
        if (WaysToPay.HasTicket && helper.AlwaysOffersBreak)
            Add(ways.ForTicket(isMain: false));
        else if (isForGems || helper.AlwaysOffersBreak)
            Add(ways.ForGems());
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
        if (!IsLinked)
            return;
        if (!helper.IsRunning)
        {
            if (helper.Rest.IsRunning)
                left.LocalizeTextKey = helper.BackIn;
            return;
        }
        time.Value = helper.Boost.Remaining / helper.Boost.Total;
        left.LocalizeTextKey = TimeText.Countdown(TimeSpan.FromSeconds(helper.Boost.Remaining));
    }
}
