namespace Tormel.Game.Blocks.Levels.Counters;

public sealed class HighScoreSystem(GameStateContext state)
    : ReactiveSystem<GameStateEntity>(state, GameStateMatcher.Score.Added())
{
    protected override bool Filter(GameStateEntity entity) => entity.hasScore;

    protected override void Execute(List<GameStateEntity> entities)
    {
        var score = state.score.Value;
        if (!state.hasHighScore || state.highScore.Value < score)
            state.ReplaceHighScore(score);
    }
}
