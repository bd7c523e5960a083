namespace Tormel.Game.Base.App;

/// <summary>Which version of the game this is.</summary>
public static class AppVersion
{
    public static Version Current { get; } = typeof(AppVersion).Assembly.GetName().Version!;

    /// <summary>As players read it: 1.2.3.</summary>
    public static string Text { get; } = Current.ToString(3);
}
