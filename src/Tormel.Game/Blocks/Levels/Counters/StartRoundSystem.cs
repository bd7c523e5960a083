namespace Tormel.Game.Blocks.Levels.Counters;

/// <summary>A round begins without points. While it runs, no other begins.</summary>
public sealed class StartRoundSystem(GameStateContext state)
    : ReactiveSystem<GameStateEntity>(state, GameStateMatcher.StartRound.Added())
{
    protected override bool Filter(GameStateEntity entity) =>
        entity.isStartRound && !state.isRoundStarted;

    protected override void Execute(List<GameStateEntity> entities)
    {
        state.ReplaceScore(0);
        state.isRoundStarted = true;
    }
}
