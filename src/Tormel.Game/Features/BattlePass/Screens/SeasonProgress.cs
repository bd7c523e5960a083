/*
 * Shows the season's token beside a bar with the tokens gathered towards the next level. The
 * constructor fills it once; after that the owner has to call Refresh, as it listens to nothing
 * itself.
 */
using SkiaSharp;

namespace Tormel.Game.Features.BattlePass.Screens;

/// <summary>The token of the season and how many are still missing for the next level.</summary>
sealed class SeasonProgress : Element
{
    readonly BattlePassEntity pass;
    readonly Bar bar;
    readonly UiLabel text;

    public SeasonProgress(BattlePassEntity pass)
        : base("progress")
    {
        this.pass = pass;
        var look = pass.battlePassConfig.Value.Look;
        // Fixed to the season's ink in any theme, because Draw puts white behind the bar in any
        // theme too.
        var ink = look.Ink;
        bar = new Bar
        {
            From = static (theme, _) => theme.Sun.Top,
            To = static (_, _) => Color.Hex(0xFFA41B),
            Track = (_, _) => Color.Lerp(look.PaperTop, look.Lip, 0.16f),
        };
        text = Kit.Text("", new(38, FontWeight.Black, (_, _) => ink), TextAlign.Center);
        SizeDelta = new(560, 168);
        this.Put(
            bar.Sized(466, 50).At(new(1, 0.5f), -7).PivotAt(1, 0.5f),
            text.Sized(380, 50).At(new(1, 0.5f), -30).PivotAt(1, 0.5f),
            new Picture(look.Token).Sized(168, 168).At(new(0, 0.5f)).PivotAt(0, 0.5f)
        );
        Refresh();
    }

    public void Refresh()
    {
        var levels = pass.battlePassConfig.Value.Levels;
        // Checked first, since a full pass has no next level whose cost could be looked up.
        if (pass.IsFull)
        {
            text.LocalizeTextKey = Localization.KeyBattlePassProgressMaxLevel;
            bar.FillTo(1);
            return;
        }
        // Levels reached count from one and the list from zero, so the level itself is the index
        // of the next one: at level 3, levels[3] holds the cost of the fourth.
        var (now, all) = (
            pass.battlePassTokenAmount.Value,
            levels[pass.battlePassLevel.Value].LevelUpCost
        );
        text.LocalizeTextKey = Localization.Current.BattlePassProgress($"{now}", $"{all}");
        // Without the cast 30 of 120 would be 0 in whole numbers instead of 0.25.
        bar.FillTo(now / (float)all);
    }

    protected override void Draw(SKCanvas canvas)
    {
        // Flush with the right edge and 7 larger than the bar on each side, which leaves a white
        // rim.
        var box = Shapes.Box(Size.X - 480, Size.Y / 2 - 32, 480, 64);
        Shades.Chip(canvas, box, 32);
        canvas.FillBox(box, 32, Color.White);
    }
}
