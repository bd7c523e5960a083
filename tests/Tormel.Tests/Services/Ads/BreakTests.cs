using Tormel.Engine;
using Tormel.Game.Base.Ads;
using Tormel.Game.Base.Analytics;
using Tormel.Game.Base.App;
using Tormel.Game.Base.Tuning;
using Tormel.Game.Base.Ui;
using Tormel.Game.Base.Ui.Buttons;
using Xunit;

namespace Tormel.Tests.Services.Ads;

public sealed class BreakTests : IDisposable
{
    readonly List<string> errors = [];
    readonly Host host;
    readonly UiButton hint;
    int rewards;
    int refusals;

    public BreakTests()
    {
        host = new Host(
            new()
            {
                Store = new Tormel.Engine.Storage.MemoryStore(),
                ContentFolder = GameHost.Content,
                OnError = error => errors.Add(error.Message),
            }
        );
        hint = Kit.Button("Hint", () => { });
        host.Interface.AddRoot("screen", 0).Put(hint);
    }

    public void Dispose() => host.Dispose();

    void Ask(Action? rewarded = null) =>
        RewardOffer.Ask(
            hint,
            new RvAdCallParameters(
                RewardedAdCategory.Booster,
                RewardedAdSource.NormalLevel,
                "hint",
                12,
                "level",
                "level_hint"
            ),
            rewarded ?? (() => rewards++),
            () => refusals++
        );

    IEnumerable<string> Told =>
        EventLog
            .Instance.Events.Select(e => e.Name)
            .Where(name => name.StartsWith("rw_", StringComparison.Ordinal));

    [Fact]
    public void Staying_to_the_end_pays_and_time_stands_still_meanwhile()
    {
        Ask();
        host.Run(1);
        Assert.False(hint.IsInteractive);
        Assert.True(Contexts.sharedInstance.app.isAsyncLoading);
        Assert.Equal(0, host.Clock.Delta);
        Assert.Equal(0, rewards);

        host.Run(3);
        Assert.Equal((1, 0), (rewards, refusals));
        Assert.True(hint.IsInteractive);
        Assert.False(Contexts.sharedInstance.app.isAsyncLoading);
        Assert.True(host.Clock.Delta > 0);
        Assert.Equal(["rw_ad_tapped", "rw_ad_completed"], Told);
        Assert.Equal(1, AdService.Instance.TotalRewardedVideos);
        Assert.DoesNotContain(host.Interface.Roots, root => root.Name == "break");
    }

    [Fact]
    public void Closing_the_card_early_pays_nothing()
    {
        Ask();
        host.Run(1);
        var card = host.Interface.Roots.Single(root => root.Name == "break");
        var close = card.GetInChildren<UiButton>()!;
        var middle = close.ScreenRect.Center;
        host.Pointer.Press(middle);
        host.Step();
        host.Pointer.Release(middle);
        host.Run(4);

        Assert.Equal((0, 1), (rewards, refusals));
        Assert.Equal(["rw_ad_tapped"], Told);
        Assert.Equal(0, AdService.Instance.TotalRewardedVideos);
    }

    [Fact]
    public void An_error_in_the_reward_is_told_and_the_button_still_works()
    {
        // The test runner puts its own in place, which swallows errors.
        SynchronizationContext.SetSynchronizationContext(host.MainThread);
        Ask(() => throw new InvalidOperationException("no room"));
        host.Run(4);
        Assert.Equal(["no room"], errors);
        Assert.Equal(0, refusals);
        Assert.True(hint.IsInteractive);
        Assert.False(CorvaneService.Instance.AppPausedService.IsShowingAd);
    }

    [Fact]
    public void The_reward_comes_even_when_its_view_has_gone_and_at_once_when_breaks_are_off()
    {
        Ask();
        host.Run(1);
        hint.Destroy();
        host.Run(3);
        Assert.Equal(1, rewards);

        RemoteConfig.GetInstance().Add("test", """{ "corvane_rewarded_enabled": false }""");
        Ask();
        Assert.Equal(2, rewards);
    }

    [Fact]
    public void Coins_for_nothing_come_once_in_ten_minutes()
    {
        void GetMoney() =>
            RewardOffer.Ask(
                hint,
                new AdCallParameters("skin", RewardOffer.FreeMoney),
                () => rewards++,
                () => refusals++
            );
        GetMoney();
        host.Run(4);
        GetMoney();
        Assert.Equal((1, 1), (rewards, refusals));

        host.Clock.SetUtcNow(host.Clock.UtcNow.AddMinutes(10));
        GetMoney();
        host.Run(4);
        Assert.Equal(2, rewards);
    }
}
