using System.Numerics;
using Tormel.Engine;
using Tormel.Game.Base.Ads;
using Tormel.Game.Base.Analytics;
using Tormel.Game.Base.App;
using Tormel.Game.Base.Ui.Settings;
using Tormel.Game.Base.Ui.Views;
using Tormel.Game.Features.Adverts.Audio;
using Tormel.Game.Features.Adverts.Boards;
using Tormel.Game.Main;
using Xunit;

namespace Tormel.Tests.Services.Ads;

/// <summary>Kinds of adverts that no player sees, each switched on by its remote value.</summary>
public sealed class SwitchedOnTests : IAudioAdPlayer
{
    static AdService Ads => AdService.Instance;

    static int Count(string name) => EventLog.Instance.Events.Count(told => told.Name == name);

    static PlayedGame Play(string values, int completedLevels = 3)
    {
        var played = new PlayedGame(PlayedGame.At(completedLevels), values);
        played.Player.WaitForLevel();
        return played;
    }

    [Fact]
    public void As_shipped_there_is_none_of_them()
    {
        using var played = Play("{}");
        played.Restart();
        played.Player.WaitForLevel();
        played.Step(600);
        Away(played, 3600);
        Assert.False(Ads.IsBannerVisible || Ads.TryShowBanner() || Ads.IsAudioAdPlaying);
        Assert.Equal(0, PlayedGame.World.GetGroup(GameMatcher.AnzuAd).Count);
        Assert.Equal(0, Count("app_open_ad_started"));
    }

    static void Away(PlayedGame played, double seconds)
    {
        played.Game.Pause();
        played.Game.Host.Clock.SetUtcNow(played.Game.Host.Clock.UtcNow.AddSeconds(seconds));
        played.Game.Resume();
        played.Step(300);
    }

    [Fact]
    public void The_game_opens_with_an_advert_from_the_second_start_on_and_after_a_long_pause()
    {
        using var played = Play("""{"Service_AppOpenAdsEnabled":true}""");
        Away(played, 30);
        Assert.Equal(0, Count("app_open_ad_started"));

        played.Restart();
        played.Player.WaitForLevel();
        Assert.Equal((1, 1), (Count("app_open_ad_completed"), Ads.TotalInterstitials));
        Away(played, 29);
        Assert.Equal(1, Count("app_open_ad_completed"));
        Away(played, 30);
        Assert.Equal(2, Count("app_open_ad_completed"));
        Assert.False(CorvaneService.Instance.AppPausedService.IsShowingAd);
        Assert.Empty(played.Errors);
    }

    [Fact]
    public void A_banner_comes_after_a_moment_and_leaves_with_all_adverts()
    {
        using var played = Play("""{"corvane_banner_enabled":true}""");
        var told = new List<bool>();
        Ads.BannerVisibleChanged += told.Add;
        played.Step(200);
        Assert.False(Ads.TryShowBanner());
        Assert.Single(played.Game.Host.Interface.Roots, root => root.Name == "banner");
        Ads.AdsDisabled = true;
        Assert.DoesNotContain(played.Game.Host.Interface.Roots, root => root.Name == "banner");
        Ads.AdsDisabled = false;
        Assert.True(Ads.IsBannerVisible);
        Assert.Equal([false, true], told.TakeLast(2));
    }

    [Fact]
    public void An_advert_to_listen_to_lowers_the_games_own_sounds()
    {
        using var played = Play(
            """{"AudioAds_AudioAdsEnabled":true,"AudioAds_AudioAdsIntervalSeconds":60,"AudioAds_AudioAdsInitialAdFreeSeconds":5}"""
        );
        var audio = Contexts.sharedInstance.audio;
        audio.gameAudioSource.Value.Volume = 0.8f;
        Assert.True(played.Player.WaitFor(() => Ads.IsAudioAdPlaying));
        Assert.Equal((0.2f, 0.2f), Volumes());
        Assert.True(played.Player.WaitFor(() => !Ads.IsAudioAdPlaying));
        Assert.Equal((1f, 0.8f), Volumes());
        Assert.Equal((1, 1), (Count("audio_ad_started"), Count("audio_ad_finished")));

        played.Step(59 * 60);
        Assert.Equal(1, Count("audio_ad_started"));
        played.Step(2 * 60);
        Assert.Equal(2, Count("audio_ad_started"));

        (float, float) Volumes() =>
            (audio.appAudioSource.Value.Volume, audio.gameAudioSource.Value.Volume);
    }

    public event Action<AudioAdStatus>? StatusChanged;
    public event Action<AudioAdPaid>? Paid;
    readonly List<string> asked = [];

    bool IAudioAdPlayer.IsAdAvailable => true;

    void IAudioAdPlayer.Play() => asked.Add("play");

    void IAudioAdPlayer.Pause() => asked.Add("pause");

    void IAudioAdPlayer.Resume() => asked.Add("resume");

    void IAudioAdPlayer.Stop() => asked.Add("stop");

    [Fact]
    public void It_waits_for_other_adverts_and_a_failed_one_is_not_tried_again_at_once()
    {
        using var played = Play(
            """{"AudioAds_AudioAdsEnabled":true,"AudioAds_AudioAdsIntervalSeconds":60,"AudioAds_AudioAdsInitialAdFreeSeconds":-1}"""
        );
        using var service = new AudioAdsService(Contexts.sharedInstance, this);
        service.Play();
        StatusChanged!(AudioAdStatus.Started);
        Paid!(new(2.5, "unit", "id"));
        CorvaneService.Instance.AppPausedService.IsShowingAd = true;
        StatusChanged(AudioAdStatus.Paused);
        CorvaneService.Instance.AppPausedService.IsShowingAd = false;
        StatusChanged(AudioAdStatus.Resumed);
        StatusChanged(AudioAdStatus.PlaybackFailed);
        Assert.False(Ads.IsAudioAdPlaying || service.CanPlay);
        played.Game.Host.Clock.SetUtcNow(played.Game.Host.Clock.UtcNow.AddSeconds(61));
        Assert.True(service.CanPlay);
        StatusChanged(AudioAdStatus.Started);
        Ads.AdsDisabled = true;
        Assert.Equal(["play", "pause", "resume", "stop"], asked);
        Assert.Equal(
            0.0025,
            EventLog.Instance.Events.Single(told => told.Name == "ad_revenue")["value"]
        );
    }

    [Fact]
    public void A_board_stands_beside_the_pile_and_a_tap_opens_its_page()
    {
        using var content = GameHost.CopyTuning();
        content.Replace(
            "tuning/app.json",
            "\"StorePage\": \"\"",
            "\"StorePage\": \"https://store.example/\""
        );
        var desktop = new Pages();
        using var game = TormelGame.Start(
            new()
            {
                Store = PlayedGame.At(3),
                ContentFolder = content.Path,
                RemoteValues = """{"AnzuAds_AnzuAdsEnabled":true}""",
                Desktop = desktop,
            }
        );
        var player = new Tormel.Scenes.Player(game);
        player.WaitForLevel();
        var boards = PlayedGame.World.GetGroup(GameMatcher.AnzuAd);
        Assert.True(player.WaitFor(() => boards.Count == 1 && boards.First().hasView));
        Assert.Equal(1, Count("anzu_ad_impression"));
        var host = game.Host;
        var lies = boards.First().isAnzuHorizontalAd;
        host.Run(1);

        Press(way: 50, steps: 2);
        Press(way: 0, steps: 40);
        Assert.Empty(desktop.Opened);
        Press(way: 0, steps: 2);
        Assert.Equal("https://store.example/", Assert.Single(desktop.Opened));

        AnzuAdsService.SpawnAnzuAd(!lies);
        host.Run(0.1);
        Assert.Equal(!lies, Assert.Single(boards).isAnzuHorizontalAd);
        Ads.AdsDisabled = true;
        host.Run(0.1);
        Assert.Empty(boards);

        // Each drag turns the camera, and the board moves on the screen.
        void Press(float way, int steps)
        {
            var board = boards.First().view.Value.Node.Position;
            var seen = host.Scene.MainCamera!.WorldToScreen(board);
            var from = new Vector2(seen.X, seen.Y);
            var to = from + new Vector2(way, 0);
            host.Pointer.Press(from);
            host.Step();
            host.Pointer.Move(to);
            for (var i = 0; i < steps; i++)
                host.Step();
            host.Pointer.Release(to);
            host.Run(0.1);
        }
    }

    [Fact]
    public void What_a_board_brings_is_read_from_its_message()
    {
        using var played = Play("{}");
        AnzuAdsService.TrackImpression(AnzuAdImpressionData.Parse("ecpm=2.5&cur=EUR&price=x"));
        AnzuAdsService.TrackImpression(AnzuAdImpressionData.Parse(""));
        var revenue = Assert.Single(EventLog.Instance.Events, told => told.Name == "ad_revenue");
        Assert.Equal((0.0025, "EUR"), (revenue["value"], revenue["currency"]));
        Assert.Equal(2, Count("anzu_ad_impression"));
    }

    [Fact]
    public void Other_games_are_shown_one_after_the_other_in_the_settings()
    {
        using var content = GameHost.CopyTuning();
        File.WriteAllText(
            content.File("tuning/xpromo.json"),
            """
            {
              "XpromoEntries": [
                { "Name": "Owls", "AppStoreAppId": "", "GooglePlayAppId": "a b", "AndroidTracker": "", "IOSTracker": "", "VideoClip": "IceBlocks" },
                { "Name": "Bats", "AppStoreAppId": "", "GooglePlayAppId": "a b", "AndroidTracker": "", "IOSTracker": "", "VideoClip": "Lives" }
              ],
              "StorePage": "https://store.example/?id=",
              "ClickPage": ""
            }
            """
        );
        var desktop = new Pages();
        var settings = new HostSettings
        {
            Store = PlayedGame.At(3),
            ContentFolder = content.Path,
            Desktop = desktop,
        };
        using (var first = TormelGame.Start(settings))
            new Tormel.Scenes.Player(first).WaitForLevel();
        using var game = TormelGame.Start(settings);
        var player = new Tormel.Scenes.Player(game);
        Assert.True(player.WaitForLevel(), game.Failure?.Message);
        PlayedGame.World.Open<SettingsScreenView>();
        Assert.True(
            player.WaitFor(() => player.FindText("Owls") != null || player.FindText("Bats") != null)
        );
        var (now, next) = player.FindText("Owls") != null ? ("Owls", "Bats") : ("Bats", "Owls");
        game.Host.Run(2);
        player.Press(now);
        Assert.Equal(["https://store.example/?id=a%20b"], desktop.Opened);
        Assert.Equal(1, Count("add_to_wishlist"));
        Assert.True(player.WaitFor(() => player.FindText(next) != null));
    }

    sealed class Pages : IDesktop
    {
        public List<string> Opened { get; } = [];

        public bool HasNetwork => true;

        public void Copy(string text) { }

        public void OpenPage(Uri page) => Opened.Add(page.AbsoluteUri);
    }
}
