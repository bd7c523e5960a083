using Tormel.Engine;
using Tormel.Game.Base.Ads;
using Xunit;

namespace Tormel.Tests.Services.Ads;

public sealed class AdvertTests : IDisposable, IAdProvider, IAdsUIService
{
    readonly Host host = GameHost.Start();
    readonly AdService ads;
    int covers;
    int apologies;

    public AdvertTests() => ads = new AdService(this, this, this);

    public void Dispose() => host.Dispose();

    public bool IsEnabled { get; set; } = true;
    public bool IsAdReady { get; set; } = true;
    public Func<Task<ShowRewardedVideoResult>> Answer { get; set; } =
        () => Task.FromResult(new ShowRewardedVideoResult(true, true));

    Task<ShowRewardedVideoResult> IAdProvider.ShowAd() => Answer();

    void IAdsUIService.SetLoadingAd() => covers++;

    Task IAdsUIService.Transition() => Task.CompletedTask;

    void IAdsUIService.SetLoadingAdComplete() => covers--;

    void IAdsUIService.ShowNoAdsAvailablePopup() => apologies++;

    void After(double seconds) => host.Clock.SetUtcNow(host.Clock.UtcNow.AddSeconds(seconds));

    bool IsShown(bool force = false)
    {
        bool? shown = null;
        void Closed(AdInterstitialResult result) => shown = result.Success;
        if (force)
            ads.ForceShowInterstitial(new(InterstitialAdSource.Other, "level", "end"), Closed);
        else
            ads.ShowInterstitial(new AdCallParameters("level", "end"), Closed);
        Assert.Equal(0, covers);
        return shown!.Value;
    }

    [Fact]
    public void A_new_player_has_ninety_seconds_without_adverts_then_thirty_between_two()
    {
        ads.Init(isFirstSession: true);
        After(89);
        Assert.False(IsShown());
        After(1);
        Assert.True(IsShown());
        After(29);
        Assert.False(IsShown());
        After(1);
        Assert.True(IsShown());
        Assert.Equal(2, ads.TotalInterstitials);

        ads.Init(isFirstSession: false);
        After(30);
        Assert.True(IsShown());
    }

    [Fact]
    public void Whoever_holds_adverts_back_is_asked_unless_one_is_forced()
    {
        ads.Init(isFirstSession: false);
        ads.Block(this);
        ads.Block(this);
        After(1000);
        Assert.False(IsShown());
        Assert.True(IsShown(force: true));
        ads.Unblock(this);
        After(30);
        Assert.True(IsShown());

        ads.AdsDisabled = true;
        After(1000);
        Assert.False(IsShown(force: true));
    }

    [Fact]
    public void A_failed_advert_neither_counts_nor_leaves_its_cover()
    {
        ads.Init(isFirstSession: false);
        After(30);
        Answer = () => throw new InvalidOperationException();
        Assert.False(IsShown());
        Answer = () => Task.FromResult(new ShowRewardedVideoResult(false, false));
        Assert.False(IsShown());
        Assert.Equal(0, ads.TotalInterstitials);
    }

    [Fact]
    public void A_second_request_fails_at_once_and_the_first_still_gets_its_answer()
    {
        var first = new TaskCompletionSource<ShowRewardedVideoResult>();
        Answer = () => first.Task;
        var answers = new List<string>();
        ads.ShowRewardedVideo(new AdCallParameters("level", "hint"), watched =>
            answers.Add($"first {watched}")
        );
        ads.ShowRewardedVideo(new AdCallParameters("level", "skip"), null, () =>
            answers.Add("second failed")
        );
        first.SetResult(new(true, true));
        host.Step();
        Assert.Equal(["second failed", "first True"], answers);
    }

    [Fact]
    public void Where_no_break_is_ready_the_player_is_told_and_the_asker_too()
    {
        IsAdReady = false;
        var answers = 0;
        ads.ShowRewardedVideo(
            new AdCallParameters("level", "hint"),
            _ => answers += 10,
            () => answers++
        );
        Assert.Equal((1, 1, 0), (answers, apologies, covers));
    }
}
