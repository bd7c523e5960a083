using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Entry;

namespace Tormel.Game.Builder.Boosts;

/// <summary>Counts what happens on the board until it is time to offer a helper.</summary>
sealed class OfferHelperSystem(
    Contexts contexts,
    Helper helper,
    Trigger<BrisquellEntity> trigger,
    int first,
    int next
) : ReactiveSystem<BrisquellEntity>(contexts.brisquell, trigger), IInitializeSystem
{
    int left = first;
    int offers;

    /// <summary>What counts.</summary>
    public Func<BrisquellEntity, bool> Counts { get; init; } = static _ => true;

    /// <summary>Several in a frame count as one.</summary>
    public bool CountsFrames { get; init; }

    /// <summary>It goes on counting while another helper works, and comes right after that one.</summary>
    public bool WaitsForOthers { get; init; }

    /// <summary>Its turn among those that take turns.</summary>
    public Func<bool> IsItsTurn { get; init; } = static () => true;

    bool IsTime => !Helpers.IsAnyRunning && helper.CanBeCalled;

    bool IsOnItsBoard => contexts.brisquell is { hasLoadedBoard: true, loadedBoard.IsEvent: false };

    public void Initialize() =>
        BoardOpeners.Add(
            50,
            () => left <= 0 && offers == helper.Offers && IsTime && IsOnItsBoard && IsItsTurn(),
            () => helper.Offer("automatic")
        );

    protected override bool Filter(BrisquellEntity entity) => Counts(entity);

    protected override void Execute(List<BrisquellEntity> entities)
    {
        // Whoever has just looked at it needs no reminder.
        if (offers != helper.Offers)
            (offers, left) = (helper.Offers, next);
        if (
            !ModalService.Instance.HasAnyModalUi
            && IsOnItsBoard
            && IsItsTurn()
            && (IsTime || WaitsForOthers)
        )
            left -= CountsFrames ? 1 : entities.Count;
    }
}
