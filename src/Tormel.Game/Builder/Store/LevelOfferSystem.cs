using Tormel.Game.Builder.Entry;
using Tormel.Game.Builder.Links;

namespace Tormel.Game.Builder.Store;

/// <summary>Opens an offer by itself when the player has reached its level, once a visit at most.</summary>
/// <param name="isTime">Asked with the player's level in the builder; false once the offer was seen.</param>
sealed class LevelOfferSystem<T>(Contexts contexts, Func<int, bool> isTime)
    : UnfilteredReactiveSystem<BrisquellEntity>(
        contexts.brisquell,
        BrisquellMatcher.PlayerLevel.Added()
    ),
        IInitializeSystem
    where T : ModalStageView, new()
{
    /// <summary>The new level is celebrated first.</summary>
    const double Pause = 2.5;

    bool isDue;

    public void Initialize() =>
        BoardOpeners.Add(50, () => isDue && isTime(contexts.brisquell.playerLevel.Value), Open);

    protected override void Trigger() =>
        BrisquellService.Instance.Scope.After(Pause, () => isDue = true);

    void Open()
    {
        isDue = false;
        Deactivate();
        contexts.brisquell.Open<T>();
    }
}
