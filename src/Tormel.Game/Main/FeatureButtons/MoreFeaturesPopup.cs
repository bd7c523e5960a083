using Tormel.Game.Blocks.Interface;

namespace Tormel.Game.Main.FeatureButtons;

/// <summary>The cards of a wide window, for one that has no room for them.</summary>
[ViewAsset("MoreFeatures")]
public sealed class MoreFeaturesPopup : Popup
{
    const float CardWidth = 364;
    const float Gap = 28;
    const float Inset = 8;

    protected override void Build()
    {
        var pair = Kit.Row(RowsOf(0, CardWidth), RowsOf(1, CardWidth));
        pair.Across = Align.Stretch;
        pair.Spacing = Gap;
        var cards = Kit.Column(pair, RowsOf(2, 2 * (CardWidth + Inset) + Gap));
        cards.Across = Align.Stretch;
        cards.Spacing = Gap;
        Add(Kit.Title(Localization.KeyDockMore), cards);
        CloseButton();
    }

    Well RowsOf(int card, float width)
    {
        var list = new PlaceList(card, Leave).Wide(width);
        list.Refresh();
        return new Well(list) { Padding = new(Inset, 12) }.Shown(list.HasRows);
    }

    void Leave(Place place)
    {
        Close();
        MainScreen.Open(place);
    }
}
