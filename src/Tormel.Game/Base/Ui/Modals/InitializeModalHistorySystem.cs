/*
 * Creates the empty history list that AddModalToHistorySystem later changes in place.
 */
namespace Tormel.Game.Base.Ui.Modals;

public sealed class InitializeModalHistorySystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize() => contexts.game.ReplaceModalHistory([]);
}
