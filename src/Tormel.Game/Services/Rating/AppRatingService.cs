using Tormel.Game.Ui.Views;

namespace Tormel.Game.Services.Rating;

/// <summary>There is no store to be rated in: instead the game says thank you, once by itself and whenever it is asked.</summary>
public static class AppRatingService
{
    static readonly Saved<bool> isAppRated = new("Corvane.AppRating.IsAppRated", false);

    public static bool IsAppRated => isAppRated.Value;

    /// <summary>The game thanks by itself; <paramref name="onComplete"/> goes on afterwards.</summary>
    public static void RateOrganically(string trigger, Action onComplete) =>
        SayThanks(trigger, () =>
        {
            isAppRated.Value = true;
            onComplete();
        });

    /// <summary>The player asked for it.</summary>
    public static void RateUserInitiated(string trigger) => SayThanks(trigger, static () => { });

    static void SayThanks(string trigger, Action answered)
    {
        Tracking.Instance.Track("rate", ("trigger", trigger));
        Contexts
            .sharedInstance.game.CreateAppPopup(ThankYouPopup.Asset)
            .AddGenericPopupData(
                new(
                    Localization.KeyAppRatingTitle,
                    Localization.KeyAppRatingSubtitle,
                    Localization.KeyAppRatingRateButton,
                    answered
                )
            );
    }
}
