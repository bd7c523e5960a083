using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Effects;

namespace Tormel.Game.Builder.Orders;

/// <summary>The finished wonder leaves for the camp, where it goes on earning. With experts it stays.</summary>
sealed class CollectBeaconOrderSystem(Contexts contexts)
    : ReactiveSystem<BrisquellEntity>(
        contexts.brisquell,
        BrisquellMatcher.BrisquellRequestCampObjectUnlock.Added()
    )
{
    protected override bool Filter(BrisquellEntity entity) =>
        entity.hasBrisquellRequestCampObjectUnlock && !Configs.BrisquellExperts.ExpertsEnabled;

    protected override void Execute(List<BrisquellEntity> entities)
    {
        var builder = contexts.brisquell;
        if (!builder.hasLoadedBoard || BeaconOrderService.FindWonder(contexts) is not { } wonder)
            return;
        // Above the upper edge of the board, wherever the player looks.
        var way = new Vector3(0, builder.loadedBoard.Value.Height * GridService.GridElementSize, 0);
        TweenService.Move(
            wonder,
            wonder.brisquellPosition3.Value,
            wonder.brisquellPosition3.Value + way,
            () => wonder.LeaveBoard(builder),
            Ease.InBack,
            seconds: 1.1f
        );
    }
}
