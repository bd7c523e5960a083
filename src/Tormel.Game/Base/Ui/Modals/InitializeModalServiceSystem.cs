/*
 * Starts ModalService for these contexts during initialization, after which its Instance can be
 * used.
 */
namespace Tormel.Game.Base.Ui.Modals;

public sealed class InitializeModalServiceSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize() => ModalService.Start(contexts);
}
