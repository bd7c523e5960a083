/*
 * Builds one line of the standings from a racer's rank and milestone as they are at that moment;
 * later changes don't reach it. The bar gets its share only when the popup calls Fill, so that it
 * can grow after the line has appeared. The player's line differs in colours, text and ground.
 */
using SkiaSharp;
using Tormel.Game.Features.League.Lists;
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.Challenges.DailyRace;

/// <summary>One racer: place, name, how far they are, and what their place brings. The player's own line is violet.</summary>
sealed class DailyRaceRankBarView : Row, IGround
{
    const float RowHeight = 116;

    readonly Bar bar = new() { From = Tones.Sun, To = static (theme, _) => theme.Sun.Face };
    readonly bool isPlayer;
    /// <summary>
    /// Worked out in the constructor and held until Fill.
    /// </summary>
    readonly float share;

    public Color Ink => isPlayer ? Color.White : Configs.Theme.Ink;
    public Color Ink2 => isPlayer ? Color.White : Configs.Theme.Ink2;

    // Sunken itself.
    Color IGround.Well => isPlayer ? Configs.Theme.Lip : Configs.Theme.Surface;

    /// <param name="reward">Coins for the place; 0 = none.</param>
    public DailyRaceRankBarView(GameEntity racer, int reward)
    {
        isPlayer = racer.isDailyRaceSelf;
        var (count, goal) = (racer.dailyRaceMilestone.Value, DailyRaceService.GetGoalLevels());
        // The cast keeps the fraction: 3 of 8 gives 0.375, where whole numbers would give 0.
        share = count / (float)goal;
        Height = RowHeight;
        Padding = new(24, 0);
        Spacing = 20;
        // The player carries no name component, so their line shows a fixed text and the name is
        // read for rivals only.
        var texts = Column(
            Row(
                isPlayer
                    ? Text(
                        Localization.KeyDailyRaceStartPopupYou,
                        new(38, FontWeight.Black, Tones.Ink)
                    )
                    : Name(racer.dailyRacePlayerName.Value, new(38, FontWeight.Black, Tones.Ink)),
                Space(),
                Text($"{count} / {goal}", UiLabelStyle.Small)
            ),
            bar.High(26)
        );
        texts.Across = Align.Stretch;
        texts.Spacing = 8;
        // Without a reward an empty row takes the place of the coins, so the column keeps its
        // width of 150 and the bars of all lines end alike.
        var prize = reward > 0 ? Coins(reward, isGain: true, size: 38) : new Row();
        // The coins of all places stand below each other.
        prize.Along = Align.Start;
        // Ranks count from 0, the number shown from 1.
        this.Put(
            Text($"{racer.dailyRaceRank.Value + 1}", UiLabelStyle.SmallNumber).Wide(34),
            new RacerMark(racer, 72),
            texts.Growing(),
            prize.Wide(150)
        );
    }

    public void Fill() => bar.FillTo(share);

    protected override float Bleed => isPlayer ? 60 : 0;

    protected override void Draw(SKCanvas canvas) => RankLine.DrawGround(canvas, this, isPlayer);
}
