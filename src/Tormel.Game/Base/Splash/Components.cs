using Tormel.Game.Base.Splash;

/// <summary>Why the splash screen stays away; it shows only while the set is empty.</summary>
[App, Unique, Event(Any)]
public sealed class SplashScreenBlockersComponent : IComponent
{
    public HashSet<SplashScreenBlockerReason> Value;
}
