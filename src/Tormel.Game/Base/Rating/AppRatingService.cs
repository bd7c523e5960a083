namespace Tormel.Game.Base.Rating;

/// <summary>
/// Opens the game's page in a store, if it has one. Else the game says thank you: once by itself, and whenever it is
/// asked.
/// </summary>
public static class AppRatingService
{
    static readonly Saved<bool> isAppRated = new("Corvane.AppRating.IsAppRated", false);

    public static bool IsAppRated => isAppRated.Value;

    /// <summary>The game thanks by itself; <paramref name="onComplete"/> goes on afterwards.</summary>
    public static void RateOrganically(string trigger, Action onComplete) => Rate(trigger, () =>
        {
            isAppRated.Value = true;
            onComplete();
        });

    /// <summary>The player asked for it.</summary>
    public static void RateUserInitiated(string trigger) => Rate(trigger, static () => { });

    /// <summary>Opens the page where a newer version can be had.</summary>
    public static void UpdateApp()
    {
        if (StorePage is { } page)
            Host.Current.Settings.Desktop.OpenPage(page);
    }

    static Uri? StorePage =>
        Uri.TryCreate(Configs.App.StorePage, UriKind.Absolute, out var page) ? page : null;

    static void Rate(string trigger, Action done)
    {
        Tracking.Instance.Track("rate", ("trigger", trigger));
        if (StorePage == null)
        {
            SayThanks(done);
            return;
        }
        UpdateApp();
        done();
    }

    static void SayThanks(Action answered)
    {
        Contexts
            .sharedInstance.game.Open<ThankYouPopup>(canvas: CanvasType.App)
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
