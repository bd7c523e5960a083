using Tormel.Game.App;
using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Services.Developer;

/// <summary>A bot that clicks one free block after another.</summary>
public sealed class AutoPlayCheats : ICorvaneDebugOption
{
    const float MinDuration = 0.12f;
    const float MaxDuration = 1;

    readonly GameContext game = Contexts.sharedInstance.game;
    readonly Group<GameEntity> blocks;
    readonly CountdownTimer timer;

    public AutoPlayCheats()
    {
        blocks = game.GetGroup(
            GameMatcher
                .AllOf(GameMatcher.BlockVolume, GameMatcher.Orientation, GameMatcher.MoveDirection)
                .NoneOf(GameMatcher.MovedOut, GameMatcher.Destroyed, GameMatcher.ClickedBlock)
        );
        timer = new CountdownTimer(MinDuration, loopCount: -1);
        timer.OnLoopComplete += AutoPlay;
    }

    /// <summary>Seconds between two blocks.</summary>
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

    public bool AutoPlayIsRunning => timer.State == TimerState.Started;

    public void StartAutoPlay()
    {
        if (!AutoPlayIsRunning)
            timer.Start();
    }

    public void StopAutoPlay() => timer.Stop();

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

    public void ExecuteAutoPlayStep()
    {
        if (blocks.Count <= PlayUntilCount)
        {
            StopAutoPlay();
            return;
        }
        foreach (var block in blocks)
            if (BlockService.CanLeave(block))
            {
                block.isClickedBlock = true;
                return;
            }
    }
}
