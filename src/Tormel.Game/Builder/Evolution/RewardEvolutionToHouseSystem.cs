using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Camera;
using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Effects;
using Tormel.Game.Builder.Entry;

namespace Tormel.Game.Builder.Evolution;

/// <summary>Gems for the last thing of a chain.</summary>
sealed class RewardEvolutionToHouseSystem(Contexts contexts)
    : ReactiveSystem<BrisquellEntity>(contexts.brisquell, BrisquellMatcher.Evolved.Added())
{
    protected override bool Filter(BrisquellEntity entity) =>
        entity is { isEvolved: true, hasObjectId: true }
        && !GridService.CanBoardObjectEvolve(contexts.brisquell, entity);

    protected override void Execute(List<BrisquellEntity> entities)
    {
        var reward = Configs.Brisquell.EvolutionToHouseReward;
        if (reward < 1)
            return;
        foreach (var last in entities)
        {
            contexts.brisquell.ReceiveCurrency(
                BrisquellCurrencyType.HardCurrency,
                "max_evolution",
                last.objectId.Value,
                reward
            );
            var source = BoardCamera.WorldToScreen(
                contexts.brisquell,
                last.brisquellPosition3.Value
            );
            BrisquellService.Instance.Scope.After(TweenService.FlightTime, () =>
                contexts.brisquell.AnimateHardCurrency(reward, source)
            );
        }
    }
}
