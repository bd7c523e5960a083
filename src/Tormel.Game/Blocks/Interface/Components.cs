/// <summary>The settings button shows a mark.</summary>
[Unique, FlagPrefix("has"), Event(Any), Event(Any, Removed)]
public sealed class SettingsNotificationComponent : IComponent;

/// <summary>A theme that the player has not looked at yet.</summary>
[Event(Any), Event(Any, Removed)]
public sealed class UnseenThemesComponent : IComponent
{
    [PrimaryEntityIndex]
    public string Value;
}
