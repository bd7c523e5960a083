using Tormel.Game.Builder.Effects;
using Tormel.Game.Builder.Entry;
using Tormel.Game.Builder.Input;
using Tormel.Game.Builder.Links;
using Tormel.Game.Builder.Orders;
using Tormel.Game.Ui.Views;

namespace Tormel.Game.Builder.Worlds;

/// <summary>The last cloud has lifted, and there it is.</summary>
sealed class UncoverBeaconSystem(Contexts contexts)
    : UnfilteredReactiveSystem<BrisquellEntity>(
        contexts.brisquell,
        BrisquellMatcher.LoadedBoard.Added(),
        BrisquellMatcher.LockedArea.Removed()
    )
{
    protected override void Trigger()
    {
        var builder = contexts.brisquell;
        if (
            !builder.hasLoadedBoard
            || BeaconOrderService.FindWonder(contexts) is not { isObscured: false } wonder
            || BeaconOrderService.GetBeaconOrderForCurrentBoard(builder)
                is not { beaconOrder.Status: OrderStatus.Inactive }
        )
            return;
        builder.Deselect();
        contexts.input.ReplaceBrisquellInputState(InputState.None);
        var known = builder.discoveredObjects.Value;
        known.Add(wonder.objectId.Value);
        builder.ReplaceDiscoveredObjects(known);
        var visit = BrisquellService.Instance.Scope;
        visit.After(0.5, () => Celebrate(contexts), slot: "wonder");
        var board = builder.loadedBoard.Value;
        visit.After(
            Configs.BrisquellEffects.BoardCompleteDelay,
            () =>
            {
                // Who leaves the board before finds it at his return.
                if (
                    builder is { hasLoadedBoard: true, isPrestigeUiUpdateBlocker: false }
                    && builder.loadedBoard.Value == board
                )
                    builder.Open<BoardWonderDiscoveredPopup>();
            },
            slot: "wonder popup"
        );
    }

    public static void Celebrate(Contexts contexts)
    {
        TapticFeedbackService.Instance.Impact(ImpactFeedback.Heavy);
        contexts.brisquell.CreateEntity().AddRequestUiEffect(UiEffectType.BoardComplete);
        Sounds.Play(Configs.BrisquellEffects.BoardCompletedSFX);
    }
}
