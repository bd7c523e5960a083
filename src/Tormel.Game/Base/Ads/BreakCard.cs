/*
 * Shows a card with a countdown ring and answers through a task whether the player stayed to the
 * end. Show stops the clock, builds the card and starts the countdown; the button and the back key
 * close it early. Either way leads to End. Each change made outside the card registers its undoing
 * with the scope, so ending the scope restores them together. A card serves for one Show only,
 * since its scope and answer are used up by then.
 */
using Tormel.Game.Base.Ui.BackKey;

namespace Tormel.Game.Base.Ads;

/// <summary>
/// A short break in place of an advert: who stays to its end is rewarded. The game's time stands still meanwhile.
/// </summary>
sealed class BreakCard
{
    public const float Seconds = 3;

    /// <summary>Over everything else, the loading overlay included.</summary>
    const int Order = 1000;

    /// <summary>
    /// Keeps the code that awaits the answer from running inside SetResult, in the middle of End.
    /// </summary>
    readonly TaskCompletionSource<ShowRewardedVideoResult> answer = new(
        TaskCreationOptions.RunContinuationsAsynchronously
    );
    readonly Scope scope = Host.Current.Scope.Child("break");
    readonly CountdownRing ring = new CountdownRing().Sized(300, 300);

    public Task<ShowRewardedVideoResult> Show()
    {
        StopTime();
        scope.OnBackKey(Close);
        Build();
        ring.Show(Seconds, Seconds);
        var timeline = Timeline.In(scope);
        // With TimeScale at 0, a scaled timeline would never get to its end.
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
        // The scale found here is put back, which needn't be 1.
        var before = clock.TimeScale;
        clock.TimeScale = 0;
        scope.OnEnd(() => clock.TimeScale = before);
    }

    void Build()
    {
        var root = Host.Current.Interface.AddRoot("break", Order, RootArea.Window);
        scope.OnEnd(root.Destroy);
        var card = Kit.PopupCard(
            Kit.Heading(Kit.Title(Localization.KeyBreakTitle), Kit.Copy(Localization.KeyBreakCopy)),
            ring,
            Kit.Button(
                    Close,
                    UiButtonStyle.Light,
                    Kit.Text(Localization.KeyBreakClose, UiLabelStyle.Subtitle)
                )
                .Sized(380, 108)
        );
        HideWaiting();
        var backdrop = new Backdrop { Alpha = 0 };
        backdrop.Wear(Configs.Theme);
        root.Put(backdrop, card);
        card.Alpha = 0;
        var entrance = Timeline.In(scope);
        entrance.Unscaled = true;
        entrance.Then(Tweens.Alpha(card, 1, 0.2f)).With(Tweens.Alpha(backdrop, 1, 0.2f));
    }

    /// <summary>The game waits for the answer meanwhile, but its veil would darken the ground of the card.</summary>
    void HideWaiting()
    {
        var waiting = Host.Current.Interface.Roots.FirstOrDefault(static root =>
            root.Order == (int)CanvasLayer.Foreground
        );
        if (waiting == null)
            return;
        waiting.Active = false;
        scope.OnEnd(() => waiting.Active = true);
    }

    void Close() => End(rewarded: false);

    void End(bool rewarded)
    {
        // The first outcome counts. A second call, such as a click just after the countdown, would
        // make SetResult throw.
        if (scope.IsEnded)
            return;
        // Ends before the answer is given, so whoever waits for it finds the clock running as
        // before.
        scope.End();
        // Closing after 2 of the 3 seconds is still a success, as the break was shown; only the
        // reward is missing.
        answer.SetResult(new(Success: true, rewarded));
    }
}
