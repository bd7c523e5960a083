using Tormel.Game.Builder.Entry;
using Tormel.Game.Builder.Links;

namespace Tormel.Game.Builder.Tutorial;

/// <summary>Some boards have something new, which is explained at the first visit.</summary>
sealed class LateGameTutorialPopupSystem(Contexts contexts)
    : UnfilteredReactiveSystem<BrisquellEntity>(
        contexts.brisquell,
        BrisquellMatcher.LoadedBoard.Added()
    )
{
    protected override void Trigger()
    {
        if (!contexts.brisquell.hasLoadedBoard)
            return;
        var store = Host.Current.Store;
        var board = contexts.brisquell.loadedBoard.Value.SaveKey;
        foreach (var popup in Configs.Brisquell.TutorialPopups)
            if (popup.BoardKey == board && !store.Has(popup.Key))
                BrisquellService.Instance.Scope.After(1.5, () =>
                {
                    // Marked when it is seen, not before: who leaves in between reads it next time.
                    store.SetInt(popup.Key, 1);
                    contexts.brisquell.CreateGamePopup(popup.PathToView);
                });
    }
}
