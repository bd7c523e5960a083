using Tormel.Game.Builder.Entry;
using Tormel.Game.Builder.Links;

namespace Tormel.Game.Builder.Store;

/// <summary>Opens an offer by itself when the player reaches its level, once a visit at most.</summary>
/// <param name="isTime">Asked with the player's level in the builder.</param>
sealed class LevelOfferSystem<T>(Contexts contexts, Func<int, bool> isTime)
    : UnfilteredReactiveSystem<BrisquellEntity>(
        contexts.brisquell,
        BrisquellMatcher.PlayerLevel.Added()
    )
    where T : ModalStageView, new()
{
    /// <summary>The new level is celebrated first.</summary>
    const double Pause = 2.5;

    protected override void Trigger()
    {
        if (!isTime(contexts.brisquell.playerLevel.Value))
            return;
        Deactivate();
        BrisquellService.Instance.Scope.After(Pause, () => contexts.brisquell.Open<T>());
    }
}
