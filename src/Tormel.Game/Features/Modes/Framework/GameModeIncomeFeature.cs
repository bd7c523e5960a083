using Tormel.Game.Features.Modes.Framework.Ending;

namespace Tormel.Game.Features.Modes.Framework;

/// <summary>
/// The coins that a level of the mode pays at its end. Each level begins with the same, and the mode adds and takes on the
/// way: <c>gameMode.CreateEntity().AddIncreaseGameModeIncome(5)</c>.
/// </summary>
sealed class GameModeIncomeFeature : Feature
{
    public GameModeIncomeFeature(Contexts contexts)
    {
        var mode = contexts.gameMode;
        Add(
            mode.On(GameModeMatcher.IncomeConfig.Added(), _ =>
                mode.ReplaceTotalGameModeIncome(mode.incomeConfig.Value.BaseIncomePerLevel)
            )
        );
        Add(
            mode.On(GameModeMatcher.IncreaseGameModeIncome.Added(), changes =>
                Change(changes.Sum(static change => change.increaseGameModeIncome.Value))
            )
        );
        Add(
            mode.On(GameModeMatcher.DecreaseGameModeIncome.Added(), changes =>
                Change(-changes.Sum(static change => change.decreaseGameModeIncome.Value))
            )
        );

        void Change(int amount) =>
            mode.ReplaceTotalGameModeIncome(Math.Max(ModeCoins.Amount + amount, 0));
    }
}
