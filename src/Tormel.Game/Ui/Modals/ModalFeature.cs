namespace Tormel.Game.Ui.Modals;

/// <summary>Three stacks of screens and popups, each of which shows only its top.</summary>
sealed class ModalFeature : Feature
{
    public ModalFeature(Contexts contexts)
    {
        contexts.game.ReplaceModalCategories([
            ModalCategory.Screen,
            ModalCategory.Popup,
            ModalCategory.ModalPopup,
        ]);
        Add(new RemoveModalWhenDestroyedSystem(contexts));
        Add(new RemoveModalSystem(contexts));
        Add(new AddModalSystem(contexts));
    }
}
