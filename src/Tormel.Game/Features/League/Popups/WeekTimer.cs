using Tormel.Game.Features.League.Week;

namespace Tormel.Game.Features.League.Popups;

/// <summary>How long the week still runs.</summary>
sealed class WeekTimer : Row, IGround
{
    public WeekTimer()
    {
        Height = 88;
        Padding = new(26, 0);
        Spacing = 12;
        this.Put(
            Kit.Icon("clock", 52, Tones.Accent),
            new BoundLabel<string>(Text, static text => text, UiLabelStyle.SmallNumber)
        );
    }

    /// <summary>"2d 5h" or "23h 4m".</summary>
    public static string Text() =>
        LeaderboardService.GetTimeLeft() is { Ticks: > 0 } left ? TimeText.Units(left) : "00h 00m";

    protected override void Draw(SkiaSharp.SKCanvas canvas)
    {
        var box = Shapes.Box(0, 0, Size.X, Size.Y);
        Shades.Chip(canvas, box, Size.Y / 2);
        canvas.FillBox(box, Size.Y / 2, Configs.Theme.Surface);
    }
}
