namespace Tormel.Game.Features.MainTrack.Ending;

/// <summary>Decides what a won level pays: nothing when it is won again, else always the same.</summary>
sealed class LevelCompleteCurrencySystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.LevelComplete.AddedOrRemoved())
{
    protected override bool Filter(GameEntity entity) => true;

    protected override void Execute(List<GameEntity> entities)
    {
        var game = contexts.game;
        if (game.isLevelComplete)
        {
            var config = Configs.LevelCurrency;
            var least = config.CurrencyFromLevelCompleteMin;
            game.ReplaceLevelEndCurrency(
                LevelService.IsNewWork
                    ? new RandomService(LevelService.CompletedLevels).Int(
                        least,
                        Math.Max(least, config.CurrencyFromLevelCompleteMax) + 1
                    )
                    : 0
            );
        }
        else if (game.hasLevelEndCurrency)
            game.RemoveLevelEndCurrency();
    }
}
