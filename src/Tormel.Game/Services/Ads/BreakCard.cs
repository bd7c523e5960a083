using Tormel.Game.Ui;
using Tormel.Game.Ui.Buttons;
using Tormel.Game.Ui.Panels;
using Tormel.Game.Ui.Texts;

namespace Tormel.Game.Services.Ads;

/// <summary>
/// A short break in place of an advert: who stays to its end is rewarded. The game's time stands still meanwhile.
/// </summary>
sealed class BreakCard
{
    public const float Seconds = 3;

    /// <summary>Over everything else, the loading overlay included.</summary>
    const int Order = 1000;

    readonly TaskCompletionSource<ShowRewardedVideoResult> answer = new(
        TaskCreationOptions.RunContinuationsAsynchronously
    );
    readonly Scope scope = Host.Current.Scope.Child("break");
    readonly CountdownRing ring = new CountdownRing().Sized(300, 300);

    public Task<ShowRewardedVideoResult> Show()
    {
        StopTime();
        CloseWithBackKey();
        Build();
        ring.Show(Seconds, Seconds);
        var timeline = Timeline.In(scope);
        timeline.Unscaled = true;
        timeline
            .Then(
                Tweens.Float(Seconds, 0, Seconds, left => ring.Show(left, Seconds)).By(Ease.Linear)
            )
            .OnComplete(() => End(rewarded: true));
        return answer.Task;
    }

    void StopTime()
    {
        var clock = Host.Current.Clock;
        var before = clock.TimeScale;
        clock.TimeScale = 0;
        scope.OnEnd(() => clock.TimeScale = before);
    }

    void CloseWithBackKey()
    {
        var app = Contexts.sharedInstance.app;
        if (!app.hasGoBackActions)
            return;
        Action close = Close;
        app.goBackActions.Value.Add(close);
        scope.OnEnd(() => app.goBackActions.Value.Remove(close));
    }

    void Build()
    {
        var root = Host.Current.Interface.AddRoot("break", Order, RootArea.Window);
        scope.OnEnd(root.Destroy);
        var card = new Panel(
            Kit.Title(Localization.KeyBreakTitle),
            Kit.Copy(Localization.KeyBreakCopy),
            ring,
            Kit.Button(
                    Close,
                    UiButtonStyle.Light,
                    Kit.Text(Localization.KeyBreakClose, UiLabelStyle.Subtitle)
                )
                .Sized(380, 108)
        )
        {
            Radius = 72,
            Lip = 16,
            Elevation = 1,
            Padding = 64,
            Spacing = 40,
        };
        card.Wide(880);
        root.CatchesPointer = true;
        root.Put(card);
        card.Alpha = 0;
        var entrance = Timeline.In(scope);
        entrance.Unscaled = true;
        entrance.Then(Tweens.Alpha(card, 1, 0.2f));
    }

    void Close() => End(rewarded: false);

    void End(bool rewarded)
    {
        if (scope.IsEnded)
            return;
        scope.End();
        answer.SetResult(new(Success: true, rewarded));
    }
}
