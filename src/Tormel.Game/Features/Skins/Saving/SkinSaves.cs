namespace Tormel.Game.Features.Skins.Saving;

/// <summary>What the game remembers of skins.</summary>
public static class SkinSaves
{
    public static readonly SavedSkinList Seen = new("Tormel.Skin.Seen");
    public static readonly SavedSkinList Unlocked = new("Tormel.Skin.Unlocked");

    /// <summary>Passed over once and still to be had.</summary>
    public static readonly SavedSkinList Unlockable = new("Tormel.Skin.Unlockable");

    /// <summary>Percent of the way to the next skin.</summary>
    public static readonly Saved<int> Progress = new("Tormel.Skin.Progress", 0);
    public static readonly Saved<string> CurrentSkin = new("Tormel.Skin.Progress.CurrentSkin", "");
    public static readonly Saved<string> PreviousSkin = new(
        "Tormel.Skin.Progress.PreviousSkin",
        ""
    );

    /// <summary>The skin in use, by what it dresses.</summary>
    public static readonly PerName<string> Selected = new("Tormel.Skin.Selected.", "");

    /// <summary>The skin in use when it was last reported.</summary>
    public static readonly PerName<string> PreviousSelected = new(
        "Tormel.Skin.PreviousSelected.",
        ""
    );

    /// <summary>When a skin opens that only takes time, by its id.</summary>
    public static readonly PerName<DateTime> UnlockTime = new("Tormel.Skin.UnlockTime.");
}
