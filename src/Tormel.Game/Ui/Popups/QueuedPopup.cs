using Tormel.Game.Ui.Modals;

namespace Tormel.Game.Ui.Popups;

/// <summary>A popup that stands on no stack until its turn comes, and the stack that it then joins.</summary>
public record QueuedPopup(GameEntity Popup, ModalCategory Category);
