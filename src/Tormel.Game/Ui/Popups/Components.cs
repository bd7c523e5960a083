/// <summary>The popup waits for its turn.</summary>
public sealed class QueuedPopupComponent : IComponent
{
    public QueuedPopup Value;
}

/// <summary>Higher ones leave the queue first.</summary>
public sealed class PopupPriorityComponent : IComponent
{
    public int Value;
}

/// <summary>The texts and the button of a plain popup.</summary>
[Event(Self)]
public sealed class GenericPopupDataComponent : IComponent
{
    public GenericPopupData Value;
}

/// <summary>A view that opens as soon as its condition holds.</summary>
public sealed class ConditionalUiViewComponent : IComponent
{
    public ConditionalUiViewData Value;
}
