namespace Tormel.Game.Base.Ui.PopupQueue;

/// <summary>What a popup that waits for its turn gets back when it may open.</summary>
public sealed record QueuedPopup(string Asset, ModalCategory Category);
