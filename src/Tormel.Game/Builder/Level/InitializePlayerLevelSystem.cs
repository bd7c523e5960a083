/*
 * Copies the saved level and xp into the builder context, so that later systems can read both
 * components.
 */
using Tormel.Game.Builder.Saving;

namespace Tormel.Game.Builder.Level;

sealed class InitializePlayerLevelSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize()
    {
        var player = SaveGameService.LoadPlayer();
        contexts.brisquell.ReplacePlayerLevel(player.Level);
        contexts.brisquell.ReplacePlayerXp(player.Xp);
    }
}
