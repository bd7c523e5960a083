/// <summary>The texts and the button of a plain popup.</summary>
[Event(Self)]
public sealed class GenericPopupDataComponent : IComponent
{
    public GenericPopupData Value;
}
