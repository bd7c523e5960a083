using Tormel.Game.Levels.Flow;

namespace Tormel.Game.Levels.Ending;

/// <summary>Decides what a won level pays. The same level always pays the same.</summary>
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
                new RandomService(LevelService.CompletedLevels).Int(
                    least,
                    Math.Max(least, config.CurrencyFromLevelCompleteMax) + 1
                )
            );
        }
        else if (game.hasLevelEndCurrency)
            game.RemoveLevelEndCurrency();
    }
}
