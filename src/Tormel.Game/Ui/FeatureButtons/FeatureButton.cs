namespace Tormel.Game.Ui.FeatureButtons;

/// <summary>The way into a feature: what it looks like, when it is open, and when it has something new.</summary>
public sealed record FeatureButton(string Icon, string Name, Action Open)
{
    /// <summary>The asset of the screen that it opens, if it opens one.</summary>
    public string? Screen { get; init; }

    /// <summary>A locked feature shows a lock and can't be opened.</summary>
    public Func<bool> IsUnlocked { get; init; } = static () => true;

    /// <summary>Something waits there for the player.</summary>
    public Func<bool> HasNews { get; init; } = static () => false;
}
