/*
 * Sets the modal categories and adds the systems that keep the service, the stacks and the
 * history.
 */
namespace Tormel.Game.Base.Ui.Modals;

/// <summary>Three stacks of screens and popups; the top of each is shown.</summary>
public sealed class ModalFeature : Feature
{
    public ModalFeature(Contexts contexts)
    {
        // Set before any system initializes, because AddModalSystem makes its stacks from this
        // list. CollectionPage isn't in it, so that system makes no stack for it.
        contexts.game.ReplaceModalCategories([
            ModalCategory.Screen,
            ModalCategory.Popup,
            ModalCategory.ModalPopup,
        ]);
        Add(new InitializeModalServiceSystem(contexts));
        Add(new RemoveModalWhenDestroyedSystem(contexts));
        Add(new InitializeModalHistorySystem(contexts));
        Add(new AddModalToHistorySystem(contexts));
        Add(new RemoveModalFromHistorySystem(contexts));
        Add(new TrackTopModalSystem(contexts));
        Add(new RemoveModalSystem(contexts));
        Add(new AddModalSystem(contexts));
    }
}
