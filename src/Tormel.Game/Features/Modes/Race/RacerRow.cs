using SkiaSharp;
using Tormel.Game.Base.Ui.Flags;

namespace Tormel.Game.Features.Modes.Race;

/// <summary>A racer with flag, name and points, in the colour of the blocks that they send off.</summary>
sealed class RacerRow : Row, IGround
{
    const float Rim = 7;

    readonly Flag flag = new(width: 60);
    readonly NameLabel name = Kit.Name("", new(34, FontWeight.Bold, Tones.Ink));
    readonly UiLabel points = Kit.Text("", new(38, FontWeight.Black, Tones.Ink));
    Color color;

    public Color Ink => Configs.Theme.Ink;
    public Color Ink2 => Configs.Theme.Ink2;

    public RacerRow(float width)
    {
        (Width, Height) = (width, 92);
        (Spacing, Padding) = (14, new(22, 0));
        this.Put(flag, name.Growing(), points);
    }

    /// <summary>The racers one below the other, on a popup's card.</summary>
    /// <param name="comeIn">Lets a row appear, given its number.</param>
    public static Column List(IEnumerable<PvpParticipant> racers, Action<int, RacerRow> comeIn)
    {
        var list = new Column { Spacing = 14 };
        foreach (var (i, racer) in racers.Index())
        {
            var row = new RacerRow(720);
            row.Show(racer);
            comeIn(i, row);
            list.Put(row);
        }
        return list;
    }

    public void Show(PvpParticipant racer)
    {
        color = racer.Color;
        flag.Active = racer.FlagSprite != null;
        flag.Code = racer.FlagSprite ?? FlagGenerator.WorldFlagCode;
        name.Text = Localization.Current.Say(racer.Name);
        points.LocalizeTextKey = $"{racer.Score}";
        Redraw();
    }

    protected override float Bleed => 48;

    protected override void Draw(SKCanvas canvas)
    {
        var box = Shapes.Box(0, 0, Size.X, Size.Y);
        Shades.Chip(canvas, box, 34);
        canvas.FillBox(box, 34, color);
        canvas.FillBox(box.Inset(Rim), 34 - Rim, Configs.Theme.Surface);
    }
}
