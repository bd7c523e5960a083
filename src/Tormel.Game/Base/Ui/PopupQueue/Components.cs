using Tormel.Game.Base.Ui.PopupQueue;

/// <summary>The popup waits for its turn.</summary>
public sealed class QueuedPopupComponent : IComponent
{
    public QueuedPopup Value;
}

/// <summary>Its place among all popups: smaller ones go first.</summary>
public sealed class PopupPriorityComponent : IComponent
{
    public int Value;
}
