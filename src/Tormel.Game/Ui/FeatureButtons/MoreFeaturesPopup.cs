using Tormel.Game.Ui.Views;

namespace Tormel.Game.Ui.FeatureButtons;

/// <summary>The features that have no place beside the pile.</summary>
[ViewAsset("MoreFeatures")]
public sealed class MoreFeaturesPopup : Popup
{
    const int Columns = 4;

    protected override void Build()
    {
        var features = CornerButtons.All.Skip(CornerButtons.Places - 1).ToArray();
        var grid = new Grid(Math.Min(Columns, features.Length)) { Spacing = 36, RowSpacing = 36 };
        foreach (var feature in features)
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
