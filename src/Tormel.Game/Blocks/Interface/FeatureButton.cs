using Tormel.Game.Blocks.Levels;

namespace Tormel.Game.Blocks.Interface;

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

    /// <summary>The player knows the place, but not what is there now.</summary>
    public Func<bool> IsNewAgain { get; init; } = static () => false;

    /// <summary>A short text behind the name: the time left, a place, an amount.</summary>
    public Func<string>? Note { get; init; }

    /// <summary>It can never be opened as long as this doesn't hold.</summary>
    bool Exists => Screen == null || ViewAssets.Exists(Screen);

    /// <summary>A locked feature can't be opened.</summary>
    public bool IsUnlocked => Exists && Unlocks.Reached(OpensAt()) && MayOpen();

    /// <summary>What the player has to do first; null when it is open.</summary>
    public string? WhyLocked =>
        IsUnlocked ? null
        : !Exists || Unlocks.Reached(OpensAt()) ? Localization.Current.DockLater
        : Localization.Current.LevelCategoriesLocked($"{OpensAt() - 1}");
}
