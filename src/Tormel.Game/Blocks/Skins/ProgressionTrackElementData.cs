namespace Tormel.Game.Blocks.Skins;

/// <summary>One reward on the skin track, as it looks before it is reached.</summary>
/// <param name="MysteryUntilUnlocked">What it is stays hidden until then.</param>
/// <param name="DefaultInfoBoxLabelText">Without effect: the picture says it.</param>
public sealed record ProgressionTrackElementData(
    ProgressionTrackElementType Type,
    string DefaultTrackItemIcon,
    string DefaultInfoBoxIcon,
    string DefaultInfoBoxLabelText = "",
    bool MysteryUntilUnlocked = false
);
