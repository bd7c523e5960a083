using Tormel.Game.Builder.Panels;

namespace Tormel.Game.Builder.Orders;

/// <summary>The wonder can always be asked what it needs.</summary>
sealed class AssignBeaconUiSystem(Contexts contexts)
    : UnfilteredReactiveSystem<BrisquellEntity>(
        contexts.brisquell,
        BrisquellMatcher.LoadedBoard.Added()
    )
{
    protected override void Trigger()
    {
        if (contexts.brisquell.hasLoadedBoard)
            BeaconOrderService.FindWonder(contexts)?.Show(new BeaconPanel());
    }
}
