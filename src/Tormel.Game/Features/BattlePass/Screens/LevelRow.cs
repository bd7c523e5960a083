/*
 * Draws one level: a piece of the rail, the badge with the number in the middle, and a tile for
 * each reward at the sides. The row keeps no copy of the reached level but compares its number
 * with the pass whenever it is drawn. Refresh therefore just passes the call to the tiles and
 * redraws. The pieces of neighbouring rows meet and look like one rail.
 */
using SkiaSharp;
using Tormel.Game.Base.Themes;
using Tormel.Game.Features.BattlePass.Rewards;

namespace Tormel.Game.Features.BattlePass.Screens;

/// <summary>One level of the pass: its number on the way up, what is free on the left, what costs a break on the right.</summary>
sealed class LevelRow : Element
{
    const float RowHeight = 196;
    const float Rail = 24;
    const float TileWidth = 424;
    const float BadgeSize = 104;

    /// <summary>
    /// Counts from one, while the level given to the constructor counts from zero.
    /// </summary>
    readonly int number;
    readonly SeasonColors colors;
    readonly BattlePassEntity pass;
    readonly List<RewardTile> tiles = [];
    readonly UiLabel label;

    bool IsReached => pass.battlePassLevel.Value >= number;

    public LevelRow(
        BattlePassEntity pass,
        int level,
        IEnumerable<BattlePassEntity> rewards,
        SeasonColors colors,
        Action taken
    )
        : base("level")
    {
        (this.pass, number, this.colors) = (pass, level + 1, colors);
        Height = RowHeight;
        foreach (var reward in rewards)
        {
            var isFree = reward.battlePassType.Value == BattlePassTrackType.Free;
            var tile = new RewardTile(reward, colors, taken);
            // Serves as anchor and pivot at once: 0 is the left edge and 1 the right. The inset
            // changes its sign with it, so both tiles stand 32 inside the row.
            var side = isFree ? 0 : 1;
            this.Put(
                tile.Sized(TileWidth, 168)
                    .At(new(side, 0.5f), isFree ? 32 : -32)
                    .PivotAt(side, 0.5f)
            );
            tiles.Add(tile);
        }
        label = Kit.Text($"{number}", new(50, FontWeight.Black, Tone), TextAlign.Center);
        this.Put(label.Sized(BadgeSize, BadgeSize));
    }

    /// <summary>
    /// Handed to the label as a function, so a redraw is enough to bring its colour up to date.
    /// </summary>
    Color Tone(IThemeConfig theme, IGround? ground) =>
        IsReached ? Color.White : colors.Ink.WithAlpha(0.65f);

    public void Refresh()
    {
        tiles.ForEach(static tile => tile.Refresh());
        label.Redraw();
        Redraw();
    }

    protected override void Draw(SKCanvas canvas)
    {
        var (middle, half) = (Size.X / 2, Size.Y / 2);
        var levels = pass.battlePassConfig.Value.Levels.Count;
        // The way comes from below and goes on to the next level.
        Draw(number > 1 ? Size.Y + 1 : half, half, IsReached);
        // The upper half belongs to the next level and is filled once that one is reached. With
        // the pass at level 3, row 2 is filled throughout and row 3 up to its badge. The last row
        // has no upper half.
        if (number < levels)
            Draw(half, 0, pass.battlePassLevel.Value > number);
        // Painted after the rail to cover the place where its halves meet.
        var badge = Shapes.Box(middle - BadgeSize / 2, half - BadgeSize / 2, BadgeSize, BadgeSize);
        Shades.Chip(canvas, badge, 36);
        canvas.FillBox(badge, 36, colors.Tile);
        if (IsReached)
            canvas.FillBox(badge.Inset(8), 29, colors.Look.Top, colors.Look.Face);
        else
            canvas.FillBox(badge.Inset(8), 29, colors.Shade.WithAlpha(0.4f));

        // y grows downwards here, so from is the lower end. In the first row both ends of the
        // lower half are equal and nothing shows.
        void Draw(float from, float to, bool isDone)
        {
            var part = new SKRect(middle - Rail / 2, to, middle + Rail / 2, from);
            canvas.FillBox(part, 0, isDone ? colors.Look.Top : colors.Rail);
        }
    }
}
