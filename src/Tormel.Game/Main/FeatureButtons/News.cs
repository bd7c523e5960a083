namespace Tormel.Game.Main.FeatureButtons;

/// <summary>What a feature wants to tell from outside.</summary>
public enum News
{
    None,

    /// <summary>The player has never been there: a dot.</summary>
    New,

    /// <summary>Something can be collected or done today: an exclamation mark.</summary>
    Waiting,
}
