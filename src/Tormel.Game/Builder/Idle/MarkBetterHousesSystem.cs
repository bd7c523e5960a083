using Tormel.Game.Builder.Currencies;

namespace Tormel.Game.Builder.Idle;

/// <summary>Buildings whose next level the player could pay for are marked on the board.</summary>
sealed class MarkBetterHousesSystem(Contexts contexts) : IExecuteSystem
{
    readonly BrisquellContext builder = contexts.brisquell;
    readonly Group<BrisquellEntity> houses = contexts.brisquell.GetGroup(
        BrisquellMatcher
            .AllOf(BrisquellMatcher.IdleTimer, BrisquellMatcher.ObjectId)
            .NoneOf(BrisquellMatcher.Dupe, BrisquellMatcher.Obscured)
    );

    public void Execute()
    {
        if (Host.Current.Clock.Frame % 10 > 0 || !builder.hasLoadedBoard)
            return;
        foreach (var house in houses)
        {
            var (config, level) = (
                builder.idleMap.Value[house.objectId.Value],
                house.idleTimer.Level
            );
            house.isAffordable =
                !config.IsLastLevel(level)
                && builder.CanAfford(
                    BrisquellCurrencyType.SoftCurrency,
                    config.GetLevel(level).GetCost(contexts)
                );
        }
    }
}
