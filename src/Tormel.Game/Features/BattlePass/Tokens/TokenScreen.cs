/*
 * Plays the token animation from the steps that TokensFeature works out. Each award event puts its
 * steps into a queue, and a single running Play loop empties it, so awards that overlap are shown
 * one after another. The loop fades a counter in, plays the steps, holds, and fades it out.
 * Listener, delays and fades all hang on one scope, which TearDown ends.
 */
using Tormel.Game.Base.Ui.FlyingIcons;
using Tormel.Game.Features.BattlePass.Screens;

namespace Tormel.Game.Features.BattlePass.Tokens;

/// <summary>
/// Shows how tokens arrive: a counter comes over the game, they fly into it, and it counts up level by level. What comes meanwhile
/// is counted in the same showing.
/// </summary>
sealed class TokenScreen : IInitializeSystem, ITearDownSystem, IAnyBattlePassTokensAwardedListener
{
    const float FadeTime = 0.25f;
    const float HoldTime = 1.4f;

    /// <summary>More than these can't be told apart in the air.</summary>
    const int MostIcons = 20;

    readonly Scope scope = Host.Current.Scope.Child("tokens");
    readonly Queue<(BattlePassEntity Pass, BattlePassTokenAwardLevelStep Step)> steps = [];
    bool isPlaying;

    public void Initialize() => scope.Listen<IAnyBattlePassTokensAwardedListener>(this);

    public void TearDown() => scope.End();

    public void OnAnyBattlePassTokensAwarded(
        BattlePassEntity entity,
        List<BattlePassTokenAwardLevelStep> awardLevelSteps,
        int totalTokenCount
    )
    {
        var pass = Contexts.sharedInstance.battlePass.GetBattlePassById(entity.battlePassId.Value)!;
        foreach (var step in awardLevelSteps)
            steps.Enqueue((pass, step));
        // Play sets isPlaying before its first await, so a second event can't start a second loop;
        // its steps just join the queue.
        if (!isPlaying && steps.Count > 0)
            Play().FireAndForget();
    }

    async Task Play()
    {
        isPlaying = true;
        // Only peeks, because the first step is needed to build the counter but is played by the
        // inner loop. Steps that arrive during the fade-out are found here and get a new counter.
        while (steps.TryPeek(out var first))
        {
            var counter = new TokenCounter(first.Pass, first.Step) { Alpha = 0 };
            CanvasView.RootOf(CanvasLayer.Foreground).Put(counter);
            await Fade(counter, 1);
            do
            {
                while (steps.TryDequeue(out var next))
                    await Play(counter, next.Step);
                // Steps that arrive during the hold cut it short and go on in the same counter.
                await Hold();
            } while (steps.Count > 0);
            await Fade(counter, 0);
            counter.Destroy();
        }
        isPlaying = false;
    }

    async Task Play(TokenCounter counter, BattlePassTokenAwardLevelStep step)
    {
        var gain = step.EndTokenAmount - step.StartTokenAmount;
        counter.Show(step);
        // A step may gain nothing: filling a level exactly, say from 8 to 10 of 10, is followed by
        // a step from 0 to 0 on the next one. That is shown without icons or waiting.
        if (gain > 0)
        {
            var (seconds, landed) = (FlyingIcons.Duration(gain), 0);
            // Limits only the icons: a gain of 50 sends 20, while the number still counts up by
            // 50.
            var icons = Math.Min(gain, MostIcons);
            FlyingIcons.Send(
                counter.Token,
                Screen.Middle,
                () => counter.Target,
                icons,
                landed: () => Sounds.PlayInShower(Sound.Coin, landed++, icons)
            );
            counter.CountTo(step.EndTokenAmount, seconds);
            await scope.Delay(seconds, unscaled: true);
        }
        counter.Finish(step);
    }

    /// <summary>Long enough to read it, unless more arrives.</summary>
    Task Hold()
    {
        var end = Host.Current.Clock.UnscaledTime + HoldTime;
        return scope.Until(() => steps.Count > 0 || Host.Current.Clock.UnscaledTime >= end);
    }

    Task Fade(Element counter, float alpha)
    {
        // The timeline and the delay must both run unscaled and for the same time, or the caller
        // would go on before or after the fade ends.
        Timeline.In(scope).Then(Tweens.Alpha(counter, alpha, FadeTime)).Unscaled = true;
        return scope.Delay(FadeTime, unscaled: true);
    }
}
