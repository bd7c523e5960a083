using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Effects;
using Tormel.Game.Builder.Input;

namespace Tormel.Game.Builder.Orders;

/// <summary>The wonder comes down to the player and says what it asks for.</summary>
sealed class ActivateBeaconOrderSystem(Contexts contexts)
    : UnfilteredReactiveSystem<BrisquellEntity>(
        contexts.brisquell,
        BrisquellMatcher.RequestBaeconOrder.Added()
    )
{
    static readonly Vector2Int place = new(2, 2);

    readonly Group<BrisquellEntity> objects = contexts.brisquell.GetGroup(
        BrisquellMatcher
            .AllOf(BrisquellMatcher.ObjectId, BrisquellMatcher.BoardPosition)
            .NoneOf(BrisquellMatcher.Destroyed, BrisquellMatcher.Dupe)
    );

    protected override void Trigger()
    {
        var builder = contexts.brisquell;
        if (
            !builder.hasLoadedBoard
            || BeaconOrderService.GetBeaconOrderForCurrentBoard(builder)
                is not { beaconOrder.Status: OrderStatus.Inactive } order
        )
            return;
        order.ReplaceBeaconOrder(
            order.beaconOrder.SaveKey,
            OrderStatus.Active,
            order.beaconOrder.CompletedIds
        );
        if (BeaconOrderService.FindWonder(contexts) is not { } wonder)
        {
            Begin(order);
            return;
        }
        builder.ReplaceCameraScroll(0);
        TweenService.Move(
            wonder,
            wonder.brisquellPosition3.Value,
            GridService.GridToWorldWithElevation(builder, place),
            () =>
            {
                wonder.isDroppedBoardObject = true;
                wonder.showAnimatedActivation = true;
                wonder.isActivatedBoardObject = true;
                Begin(order);
            },
            Ease.InOutSine,
            seconds: 1,
            delay: 0.3f
        );
    }

    void Begin(BrisquellEntity order)
    {
        contexts.input.ReplaceBrisquellInputState(InputState.All);
        BeaconOrderService.AttemptCompleteBeaconOrder(contexts, objects, order);
    }
}
