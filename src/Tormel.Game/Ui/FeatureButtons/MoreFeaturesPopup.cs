using Tormel.Game.Ui.Views;

namespace Tormel.Game.Ui.FeatureButtons;

/// <summary>The features that have no place beside the pile.</summary>
[ViewAsset("MoreFeatures")]
public sealed class MoreFeaturesPopup : Popup
{
    protected override void Build()
    {
        var grid = new Grid(4) { Spacing = 36, RowSpacing = 36 };
        foreach (var feature in CornerButtons.All.Skip(CornerButtons.Places - 1))
            grid.Put(new CornerButton(feature with { Open = () => Leave(feature) }));
        Add(Kit.Title(Localization.KeyDockMore), grid);
        CloseButton();
    }

    void Leave(FeatureButton feature)
    {
        Close();
        feature.Open();
    }
}
