/// <summary>The texts of the chosen language.</summary>
[App, Unique, Event(Any)]
public sealed class LocalizationComponent : IComponent
{
    public Localization value;
}
