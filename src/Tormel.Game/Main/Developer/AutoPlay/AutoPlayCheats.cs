using System.ComponentModel;
using System.ComponentModel.DataAnnotations;
using Tormel.Game.Base.App;
using Tormel.Game.Base.Developer;

namespace Tormel.Game.Main.Developer.AutoPlay;

/// <summary>A bot that taps one free block after another, and waits while something else wants the player.</summary>
[Category("Auto Play")]
public sealed class AutoPlayCheats : ICorvaneDebugOption
{
    const float MinDuration = 0.12f;
    const float MaxDuration = 1;

    readonly GameContext game = Contexts.sharedInstance.game;
    readonly AutoPlayStep step;
    readonly CountdownTimer timer;

    static AutoPlayCheats() => Statics.OnReset(static () => Instance = null);

    public AutoPlayCheats()
    {
        Instance = this;
        step = new AutoPlayStep(this);
        timer = new CountdownTimer(MinDuration, loopCount: -1);
        timer.OnLoopComplete += AutoPlay;
    }

    /// <summary>The bot made last.</summary>
    internal static AutoPlayCheats? Instance { get; private set; }

    /// <summary>Seconds between two blocks.</summary>
    [Range(MinDuration, MaxDuration)]
    public float AutoPlayStepDuration
    {
        get;
        set
        {
            field = Math.Clamp(value, MinDuration, MaxDuration);
            if (Math.Abs(field - timer.InitialDuration) > 0.01f)
                timer.SetDuration(field);
        }
    } = MinDuration;

    /// <summary>Stops when so many blocks are left; -1 plays on.</summary>
    public int PlayUntilCount { get; set; } = -1;

    public bool CollectGoldenBlocks { get; set; } = true;
    public bool CollectTokenBlocks { get; set; } = true;
    public bool AutoTriggerColorReactionBlocks { get; set; } = true;

    /// <summary>Presses the button of the league's popup.</summary>
    public bool AutoPassLeaderboardScreen { get; set; } = true;

    /// <summary>Presses the button of the popup for a new rank.</summary>
    public bool AutoCloseLevelUpWindow { get; set; } = true;

    public bool AutoPlayIsRunning => timer.State == TimerState.Started;

    public void StartAutoPlay()
    {
        if (!AutoPlayIsRunning)
            timer.Start();
    }

    public void StopAutoPlay() => timer.Stop();

    [DisplayName("Move Out One Block")]
    public void ExecuteAutoPlayStep()
    {
        if (step.BlocksLeft <= PlayUntilCount)
            StopAutoPlay();
        else
            step.Execute();
    }

    void AutoPlay()
    {
        if (
            game.isAllFadeInComplete
            && !game.isLevelComplete
            && !game.isLevelFailed
            && !ModalService.Instance.HasAnyModalUi
            && !Contexts.sharedInstance.gameState.isPause
            && !CorvaneService.Instance.AppPausedService.IsShowingAd
        )
            ExecuteAutoPlayStep();
    }
}
