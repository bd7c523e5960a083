using Tormel.Game.Progression;
using Tormel.Game.Ui.Views;

namespace Tormel.Game.Ui.FeatureButtons;

/// <summary>The way into a feature: what it looks like, when it is open, and when it has something new.</summary>
public sealed record FeatureButton(string Icon, string Name, Action Open)
{
    /// <summary>The asset of the screen that it opens, if it opens one.</summary>
    public string? Screen { get; init; }

    /// <summary>The level at which it opens, counted from 1.</summary>
    public Func<int> OpensAt { get; init; } = static () => 1;

    /// <summary>What else it takes to be open.</summary>
    public Func<bool> MayOpen { get; init; } = static () => true;

    /// <summary>Something waits there for the player.</summary>
    public Func<bool> HasNews { get; init; } = static () => false;

    /// <summary>A locked feature shows a lock and can't be opened.</summary>
    public bool IsUnlocked =>
        Unlocks.Reached(OpensAt()) && MayOpen() && (Screen == null || ViewAssets.Exists(Screen));

    /// <summary>What the player has to do first; null when it is open.</summary>
    public string? WhyLocked =>
        IsUnlocked ? null
        : Unlocks.Reached(OpensAt()) ? Localization.Current.DockLater
        : Localization.Current.LevelCategoriesLocked($"{OpensAt() - 1}");
}
