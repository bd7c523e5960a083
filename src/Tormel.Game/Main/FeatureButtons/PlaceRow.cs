using SkiaSharp;
using Tormel.Game.Blocks.Interface;

namespace Tormel.Game.Main.FeatureButtons;

/// <summary>The way into a feature as a row on a card: icon, name and a short note. It shows once the feature is open.</summary>
sealed class PlaceRow : UiButtonBase
{
    public const float RowHeight = 104;

    public Place Place { get; }

    readonly FeatureButton feature;
    readonly SignMark mark;
    readonly UiLabel note = new("", UiLabelStyle.Small);

    public PlaceRow(Place place, FeatureButton feature, Action open)
        : base($"{place} row")
    {
        Place = place;
        this.feature = feature;
        Height = RowHeight;
        mark = SignMark.Of(Sign.Of(place), 40);
        var icon = Kit.Icon(feature.Icon, 60, Tones.Accent);
        icon.Put(mark.At(Vector2.One, 0, -2));
        var row = new Row { Spacing = 22, Padding = new(22, 0) };
        row.Fill();
        row.Put(icon, Kit.Text(feature.Name, new(38, FontWeight.Bold, Tones.Ink)).Growing(), note);
        this.Put(row);
        AddClickListener(_ => open());
        Refresh();
    }

    public void Refresh()
    {
        Active = feature.IsUnlocked;
        if (!Active)
            return;
        mark.Refresh();
        var text = feature.Note?.Invoke() ?? "";
        if (text != note.LocalizeTextKey)
            note.LocalizeTextKey = text;
        note.Active = text != "";
    }

    protected override void Draw(SKCanvas canvas)
    {
        var box = Shapes.Box(0, 0, Size.X, Size.Y).Inset(4);
        if (IsHovered || Sunk > 0)
            canvas.FillBox(box, 36, Hover);
        if (ShowsFocus)
            canvas.DrawFocus(box, 36, -4);
    }

    /// <summary>It may stand on a card or on sunken ground.</summary>
    Color Hover =>
        Color.Lerp(Configs.Theme.Well, Configs.Theme.Lip, 0.35f + 0.3f * Math.Clamp(Sunk, 0, 1));
}
