using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Effects;
using Tormel.Game.Builder.Entry;
using Tormel.Game.Builder.Input;
using Tormel.Game.Builder.Links;
using Tormel.Game.Builder.Orders;

namespace Tormel.Game.Builder.Worlds;

/// <summary>The last cloud has lifted, and there it is. Who leaves the board before finds it at his return.</summary>
sealed class UncoverBeaconSystem(Contexts contexts) : IInitializeSystem
{
    const int OpenerOrder = 20;

    readonly BrisquellContext builder = contexts.brisquell;

    public void Initialize() => BoardOpeners.Add(OpenerOrder, () => FindWonder() != null, Welcome);

    /// <summary>It stands free, and hasn't said yet what it would like to have.</summary>
    BrisquellEntity? FindWonder() =>
        builder.loadedBoard.Type == BoardType.World
        && BeaconOrderService.GetBeaconOrderForCurrentBoard(builder)
            is { beaconOrder.Status: OrderStatus.Inactive }
        && BeaconOrderService.FindWonder(contexts) is { isObscured: false } wonder
            ? wonder
            : null;

    void Welcome()
    {
        builder.Deselect();
        contexts.input.ReplaceBrisquellInputState(InputState.None);
        var known = builder.discoveredObjects.Value;
        known.Add(FindWonder()!.objectId.Value);
        builder.ReplaceDiscoveredObjects(known);
        CelebrateThen(contexts, Configs.BrisquellEffects.BoardCompleteDelay, () =>
            builder.Open<BoardWonderDiscoveredPopup>()
        );
    }

    /// <summary>Applause, and then what follows from it, unless the player has gone to another board by then.</summary>
    public static void CelebrateThen(Contexts contexts, double seconds, Action goOn)
    {
        var builder = contexts.brisquell;
        var board = builder.loadedBoard.Value;
        TapticFeedbackService.Instance.Impact(ImpactFeedback.Heavy);
        builder.CreateEntity().AddRequestUiEffect(UiEffectType.BoardComplete);
        Sounds.Play(Configs.BrisquellEffects.BoardCompletedSFX);
        BrisquellService.Instance.Scope.After(
            seconds,
            () =>
            {
                if (
                    builder is { hasLoadedBoard: true, isPrestigeUiUpdateBlocker: false }
                    && builder.loadedBoard.Value == board
                )
                    goOn();
            },
            slot: "wonder"
        );
    }
}
