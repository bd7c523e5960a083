/// <summary>Changes are saved only while it is set.</summary>
[Brisquell, Unique]
public sealed class SaveSystemEnabledComponent : IComponent;

/// <summary>The object is made anew at each visit.</summary>
[Brisquell]
public sealed class UnsavedObjectComponent : IComponent;

/// <summary>When the player was last in the builder.</summary>
[Brisquell, Unique]
public sealed class LastOnlineTimeComponent : IComponent
{
    public DateTime Value;
}

/// <summary>Seconds spent in the builder.</summary>
[Brisquell, Unique]
public sealed class PlaytimeComponent : IComponent
{
    public double Value;
}
