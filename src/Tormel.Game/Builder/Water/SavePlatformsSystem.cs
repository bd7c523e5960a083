/*
 * Saves platforms when one is added, but only with the board loaded and saving enabled; earlier
 * additions cause no save.
 */
using Tormel.Game.Builder.Saving;

namespace Tormel.Game.Builder.Water;

sealed class SavePlatformsSystem(Contexts contexts)
    : UnfilteredReactiveSystem<BrisquellEntity>(
        contexts.brisquell,
        BrisquellMatcher.Platform.Added()
    )
{
    protected override void Trigger()
    {
        if (contexts.brisquell is { hasLoadedBoard: true, isSaveSystemEnabled: true })
            SaveGameService.SavePlatforms(contexts);
    }
}
