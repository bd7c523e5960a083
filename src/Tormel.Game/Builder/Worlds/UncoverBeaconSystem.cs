using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Effects;
using Tormel.Game.Builder.Entry;
using Tormel.Game.Builder.Input;
using Tormel.Game.Builder.Links;
using Tormel.Game.Builder.Orders;

namespace Tormel.Game.Builder.Worlds;

/// <summary>The last cloud has lifted, and there it is. Who leaves the board before finds it on coming back.</summary>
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

    public static void Celebrate(Contexts contexts)
    {
        TapticFeedbackService.Instance.Impact(ImpactFeedback.Heavy);
        contexts.brisquell.CreateEntity().AddRequestUiEffect(UiEffectType.BoardComplete);
        Sounds.Play(Configs.BrisquellEffects.BoardCompletedSFX);
    }

    /// <summary>Applause, and then what follows from it.</summary>
    public static void CelebrateThen(Contexts contexts, double seconds, Action goOn)
    {
        Celebrate(contexts);
        Follow(contexts.brisquell, seconds, goOn).FireAndForget();
    }

    /// <summary>
    /// What the player has opened during the applause is closed first. On another board it doesn't follow: it comes when they
    /// are back.
    /// </summary>
    static async Task Follow(BrisquellContext builder, double seconds, Action goOn)
    {
        var board = builder.loadedBoard.Value;
        var visit = BrisquellService.Instance.Scope;
        await visit.Delay(seconds);
        await visit.Until(static () => PlayerAttention.IsFree);
        if (
            builder is { hasLoadedBoard: true, isPrestigeUiUpdateBlocker: false }
            && builder.loadedBoard.Value == board
        )
            goOn();
    }
}
