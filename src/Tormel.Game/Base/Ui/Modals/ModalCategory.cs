namespace Tormel.Game.Base.Ui.Modals;

/// <summary>Each category has a stack of its own.</summary>
public enum ModalCategory
{
    Screen,
    Popup,
    ModalPopup,
    CollectionPage,
}
