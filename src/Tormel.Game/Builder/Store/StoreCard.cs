using Tormel.Game.Builder.Panels;

namespace Tormel.Game.Builder.Store;

/// <summary>Something in the store: a picture, what it is, and a button with its price.</summary>
class StoreCard : Panel
{
    readonly UiLabel text;

    protected string Text
    {
        set
        {
            text.LocalizeTextKey = value;
            text.Active = value.Length > 0;
        }
    }

    /// <param name="more">Stands below the text.</param>
    public StoreCard(
        Element picture,
        string title,
        string text,
        UiButton button,
        params ReadOnlySpan<Element> more
    )
    {
        Padding = new(28, 28);
        Across = Align.Stretch;
        this.text = Kit.Caption(text);
        this.text.Wraps = true;
        this.text.Active = text.Length > 0;
        var words = Kit.Column(Kit.CardTitle(title), this.text);
        words.Put(more);
        words.Across = Align.Start;
        words.Spacing = 12;
        var row = Kit.Row(picture, words.Growing(), button.Sized(250, 116));
        row.Spacing = 28;
        this.Put(row);
    }

    /// <summary>A sunken tile with a sign on it.</summary>
    public static Element Tile(string icon)
    {
        var tile = new Element("tile") { SizeDelta = new(156) };
        var well = new Well(Kit.Icon(icon, 96, Tones.Accent)) { Padding = 0 };
        tile.Put(well);
        well.Fill();
        return tile;
    }

    /// <summary>The thing itself, with a small sign of what happens to it.</summary>
    public static Element Tile(string icon, string thing)
    {
        var tile = new Element("tile") { SizeDelta = new(156) };
        var well = new Well { Padding = 0 };
        tile.Put(
            well,
            new Toy("builder/" + thing, 170).At(new(0.5f)),
            Kit.Icon(icon, 52, Tones.Accent).At(new(1, 0), -18, 18)
        );
        well.Fill();
        return tile;
    }
}
