using Tormel.Game.Base.Ads.AppOpen;
using Tormel.Game.Base.Ads.Banner;
using Tormel.Game.Base.Analytics.Attribution;
using Tormel.Game.Base.Assets;
using Tormel.Game.Base.Connection;
using Tormel.Game.Base.Loading;
using Tormel.Game.Base.Notifications;
using Tormel.Game.Base.Region;
using Tormel.Game.Base.Sessions;
using Tormel.Game.Base.Systems;
using Tormel.Game.Base.Themes;
using Tormel.Game.Base.Tuning;
using Tormel.Game.Base.Ui.SafeArea;
using Tormel.Game.Main.Games;

namespace Tormel.Game.Main.Startup;

/// <summary>All steps of the start-up, with what each waits for and what it makes wait.</summary>
static class StartupSteps
{
    public static IEnumerable<StartupStep> All(LoadingProgress progress) =>
        [
            new(new DisableSplashScreenLoader(progress))
            {
                After = [typeof(LtvServiceLoader), typeof(ShowAppOpenAdsLoader)],
                Before = [typeof(CheckNotificationsPermissionsLoader)],
            },
            new(new RemoteConfigLoader())
            {
                After = [typeof(InitCorvaneLoader), typeof(ConfigLoader)],
            },
            new(new InitCorvaneLoader()),
            new(new FirebaseLoader()),
            new(new AddressedAssetsLoader()),
            new(new ConfigLoader(TuningRules.Check)) { After = [typeof(AddressedAssetsLoader)] },
            new(new LocaleServiceLoader()) { After = [typeof(InitCorvaneLoader)] },
            new(new CreateAdsLoader())
            {
                After =
                [
                    typeof(AddressedAssetsLoader),
                    typeof(InitFirstSessionLoader),
                    typeof(ConfigLoader),
                    typeof(InitAppInstallLoader),
                    typeof(InitCorvaneLoader),
                    typeof(CreateTrackingLoader),
                    typeof(UiLoader),
                    typeof(LocalBackendUserDataLoader),
                    typeof(RemoteConfigLoader),
                ],
            },
            new(new ShowAppOpenAdsLoader())
            {
                After = [typeof(CreateAdsLoader), typeof(RemoteConfigLoader)],
            },
            new(new InitializeAnalyticsLoader())
            {
                After =
                [
                    typeof(FirebaseLoader),
                    typeof(InitFirstSessionLoader),
                    typeof(CreateTrackingLoader),
                    typeof(InitCorvaneLoader),
                ],
            },
            new(new InitAdsLoader())
            {
                After =
                [
                    typeof(CreateAdsLoader),
                    typeof(RemoteConfigLoader),
                    typeof(CreateTrackingLoader),
                    typeof(ShowAppOpenAdsLoader),
                ],
            },
            new(new StageServicesLoader()),
            new(new StageCrashReporterLoader()),
            new(new LtvServiceLoader())
            {
                After = [typeof(CreateTrackingLoader), typeof(LocalBackendUserDataLoader)],
            },
            new(new InitAppInstallLoader()) { After = [typeof(InitCorvaneLoader)] },
            new(new CreateTrackingLoader()) { After = [typeof(ConfigLoader)] },
            new(new InitFirstSessionLoader()) { After = [typeof(InitCorvaneLoader)] },
            new(new InitNotificationsLoader()) { After = [typeof(InitCorvaneLoader)] },
            new(new SetDefaultAdsDisabledStrategyLoader())
            {
                After = [typeof(CreateAdsLoader), typeof(LocalBackendUserDataLoader)],
                Before = [typeof(InitAdsLoader), typeof(DisableSplashScreenLoader)],
            },
            new(new InitSessionServiceLoader())
            {
                After =
                [
                    typeof(ConfigLoader),
                    typeof(CreateTrackingLoader),
                    typeof(InitCorvaneLoader),
                    typeof(InitNotificationsLoader),
                    typeof(LocalBackendUserDataLoader),
                ],
            },
            new(new CheckNotificationsPermissionsLoader())
            {
                After =
                [
                    typeof(InitSessionServiceLoader),
                    typeof(InitNotificationsLoader),
                    typeof(CreateTrackingLoader),
                    typeof(InitCorvaneLoader),
                ],
            },
            new(new ReachabilityLoader())
            {
                After = [typeof(UiLoader), typeof(CreateTrackingLoader), typeof(InitCorvaneLoader)],
                Before = [typeof(DisableSplashScreenLoader)],
            },
            new(new AppRatingLoader())
            {
                After = [typeof(UiLoader), typeof(CreateTrackingLoader), typeof(InitCorvaneLoader)],
            },
            new(new TapticFeedbackLoader()),
            new(new AttributionServiceLoader())
            {
                After =
                [
                    typeof(InitCorvaneLoader),
                    typeof(CreateTrackingLoader),
                    typeof(CreateAdsLoader),
                ],
            },
            new(new DestroyTempSplashScreenLoader()) { After = [typeof(UiLoader)] },
            new(new UiLoader())
            {
                After = [typeof(InitCorvaneLoader), typeof(InitAppSystemsLoader)],
            },
            new(new GameSwitcherLoader(new PuzzleGame(Contexts.sharedInstance)))
            {
                After = [typeof(DisableSplashScreenLoader), typeof(InitAppSystemsLoader)],
            },
            new(new InitAudioLoader())
            {
                After = [typeof(AddressedAssetsLoader), typeof(InitCorvaneLoader)],
            },
            new(new PreWarmLoader())
            {
                After = [typeof(AddressedAssetsLoader), typeof(ConfigLoader), typeof(UiLoader)],
                Before = [typeof(DisableSplashScreenLoader)],
            },
            new(new SafeAreaLoader()),
            new(new InitLocalizationLoader())
            {
                After = [typeof(InitCorvaneLoader)],
                Before = [typeof(DisableSplashScreenLoader)],
            },
            new(new InitThemesLoader())
            {
                After = [typeof(InitCorvaneLoader), typeof(AddressedAssetsLoader)],
                Before = [typeof(InitAppSystemsLoader)],
            },
            new(new SetBannerBackgroundLoader())
            {
                After = [typeof(CreateAdsLoader), typeof(InitThemesLoader)],
                Before = [typeof(DisableSplashScreenLoader)],
            },
            new(new AddressedAssetsCatalogLoader()) { After = [typeof(AddressedAssetsLoader)] },
            new(new CreateAppSystemsLoader()) { After = [typeof(InitCorvaneLoader)] },
            new(new InitAppSystemsLoader())
            {
                After =
                [
                    typeof(AddressedAssetsLoader),
                    typeof(ConfigLoader),
                    typeof(CreateAppSystemsLoader),
                    typeof(InitCorvaneLoader),
                ],
                Before = [typeof(DisableSplashScreenLoader)],
            },
            new(new CreateLocalBackendLoader()) { After = [typeof(InitCorvaneLoader)] },
            new(new LocalBackendUserDataLoader())
            {
                After =
                [
                    typeof(InitCorvaneLoader),
                    typeof(CreateLocalBackendLoader),
                    typeof(ConfigLoader),
                ],
            },
        ];
}
