using Tormel.Game.Ui.Views;

namespace Tormel.Game.Ui.FeatureButtons;

/// <summary>The cards of a wide window, for one that has no room for them.</summary>
[ViewAsset("MoreFeatures")]
public sealed class MoreFeaturesPopup : Popup
{
    const float CardWidth = 364;

    protected override void Build()
    {
        var left = Kit.Column(RowsOf(0), RowsOf(2));
        left.Spacing = 28;
        var row = Kit.Row(left, RowsOf(1));
        row.Spacing = 28;
        row.Across = Align.Start;
        Add(Kit.Title(Localization.KeyDockMore), row);
        CloseButton();
    }

    Well RowsOf(int card)
    {
        var list = new PlaceList(card, Leave).Wide(CardWidth);
        list.Refresh();
        return new Well(list) { Padding = new(8, 12) }.Shown(list.HasRows);
    }

    void Leave(Place place)
    {
        Close();
        MainScreen.Open(place);
    }
}
