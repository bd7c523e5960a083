/*
 * Sets the modal history to an empty collection when systems initialize.
 */
namespace Tormel.Game.Ui.Modals;

public sealed class InitializeModalHistorySystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize() => contexts.game.ReplaceModalHistory([]);
}
