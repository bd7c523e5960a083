namespace Tormel.Game.Base.Ui.PopupQueue;

static class QueuedPopupExtensions
{
    /// <summary>Neither the stacks nor the views see it any more.</summary>
    public static void Hold(this GameEntity popup)
    {
        popup.AddQueuedPopup(new(popup.asset.Value, popup.modalCategory.Value));
        popup.RemoveModalCategory();
        popup.isModal = false;
        popup.RemoveAsset();
    }

    /// <summary>Gives it back what opens it.</summary>
    public static void LetGo(this GameEntity popup)
    {
        var (asset, category) = popup.queuedPopup.Value;
        popup.RemoveQueuedPopup();
        popup.AddModalCategory(category);
        popup.isModal = true;
        popup.AddAsset(asset);
    }
}
