using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.Progression.Goals;

/// <summary>
/// One goal: how far the player has come, what it asks for and pays. A break skips it. One that is reached pays and makes
/// room for the next.
/// </summary>
sealed class GoalRow : Row, IGoalProgressListener, IGoalCompleteListener
{
    const float FillTime = 0.3f;
    const float PayTime = 0.6f;
    const float NextTime = 1.4f;

    readonly GameEntity goal;
    readonly Scope scope;
    readonly UiIcon icon = Icon("target", 44, Tones.Accent);
    readonly ProgressRing ring;
    readonly UiLabel text = new("", new(34, FontWeight.Bold, Tones.Ink))
    {
        Wraps = true,
        Align = TextAlign.Left,
    };
    readonly UiLabel coins = Text("", new(40, FontWeight.Black, Tones.Ink), TextAlign.Center);
    readonly UiButton skip = new UiButton(Icon("video", 42)) { Style = UiButtonStyle.Light };
    bool isPaying;
    bool maySkip;

    int Place => goal.goalIndex.Value;

    /// <summary>The player has watched a break instead.</summary>
    public event Action? Skipped;

    public GoalRow(GameEntity goal, Scope scope, bool maySkip)
    {
        (this.goal, this.scope, this.maySkip) = (goal, scope, maySkip);
        skip.Active = maySkip;
        ring = new(84, 0, icon.At(new(0.5f)));
        Spacing = 20;
        // A long description gives way, the amount doesn't.
        var amount = new Element("amount") { SizeDelta = new(60, 56) };
        amount.Put(coins.At(new(0.5f)).Wide(60));
        this.Put(ring, text.Growing(), Icon("coin", 48), amount, skip.Sized(84, 84));
        skip.AddClickListener(_ =>
            RewardOffer.Ask(skip, new AdCallParameters("goal_skip", "GoalView", "Skip"), Skip)
        );
        scope.Listen<IGoalProgressListener>(this, goal);
        scope.Listen<IGoalCompleteListener>(this, goal);
        Show();
    }

    public void ApplyProgress() => goal.isGoalApplyProgress = true;

    /// <summary>The button goes, and its place stays empty: nothing moves under the player's eyes.</summary>
    public void EndSkipping()
    {
        maySkip = skip.IsEnabled = false;
        skip.Alpha = 0;
    }

    public void OnGoalProgress(GameEntity entity, float value)
    {
        if (!isPaying)
            ring.FillTo(value, FillTime);
    }

    /// <summary>By now the place may have its next goal, so what is seen stays until this one has paid.</summary>
    public void OnGoalComplete(GameEntity entity)
    {
        var description = text.Text;
        isPaying = true;
        skip.IsEnabled = false;
        ring.FillTo(1, FillTime);
        Sounds.Play(Configs.TormelGoals.GoalCompleteSfx);
        var motion = Timeline.In(scope);
        motion.Unscaled = true;
        motion
            .At(FillTime, () => icon.Sprite = "check")
            .At(FillTime, Tweens.PunchScale(ring, new(0.3f, 0.3f, 0), 0.3f, 10))
            .At(PayTime, () => GoalsService.Pay(Place, coins.ScreenRect.Center, description))
            .At(NextTime - 0.3f, Tweens.Alpha(this, 0, 0.3f))
            .At(NextTime, ShowNext)
            .At(NextTime, Tweens.Alpha(this, 1, 0.3f));
    }

    protected override void Destroyed()
    {
        GoalsService.Pay(Place, Vector2.Zero, text.Text);
        base.Destroyed();
    }

    void Skip()
    {
        GoalsService.Complete(goal, isSkipped: true);
        Skipped?.Invoke();
    }

    void ShowNext()
    {
        isPaying = false;
        skip.IsEnabled = maySkip;
        ring.FillTo(0, 0);
        Show();
    }

    void Show()
    {
        var config = Configs.TormelGoals;
        icon.Sprite = goal.hasGoalType
            ? config.GoalIcons.GetValueOrDefault(goal.goalType.Value, config.GoalDefaultIcon)
            : config.GoalDefaultIcon;
        text.Source = () => GoalsService.Describe(goal);
        coins.LocalizeTextKey = goal.hasGoalCurrencyReward
            ? $"{goal.goalCurrencyReward.Value}"
            : "";
        ring.Value = goal.hasGoalProgress ? goal.goalProgress.Value : 0;
    }
}
