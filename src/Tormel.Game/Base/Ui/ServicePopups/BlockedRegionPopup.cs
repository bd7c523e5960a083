using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Base.Ui.ServicePopups;

/// <summary>The game may not be played here: there is no way past it.</summary>
[ViewAsset("BlockedRegionPopup")]
public sealed class BlockedRegionPopup : Popup
{
    protected override void Build() =>
        Add(
            Emblem("map"),
            Title(Localization.KeyBlockedRegionTitle),
            Copy(Localization.KeyBlockedRegionCopy)
        );
}
