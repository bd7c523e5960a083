using Tormel.Game.Builder.Input;
using Tormel.Game.Builder.Saving;

namespace Tormel.Game.Builder.Tutorial;

/// <summary>New players begin with a few lessons; until the last one nothing is saved, so that nobody starts in between.</summary>
sealed class InitializeTutorialSystem(Contexts contexts)
    : UnfilteredReactiveSystem<BrisquellEntity>(
        contexts.brisquell,
        BrisquellMatcher.LoadedBoard.Added()
    )
{
    protected override void Trigger()
    {
        if (!contexts.brisquell.hasLoadedBoard)
            return;
        var isNew =
            !SaveGameService.HasAnyPreexistingSaveData()
            && Configs.Brisquell.TutorialStateDefinitions.Count > 0;
        contexts.brisquell.isSaveSystemEnabled = !isNew;
        if (isNew)
            contexts.brisquellTutorial.CreateEntity().isRequestStateChange = true;
        else
            contexts.input.ReplaceBrisquellInputState(InputState.All);
    }
}
