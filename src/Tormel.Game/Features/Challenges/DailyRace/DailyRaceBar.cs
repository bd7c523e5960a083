/*
 * Draws a race as a track with a flag and one mark per racer. The constructor makes the marks and
 * keeps them by racer; UpdateRank then slides the same marks to their new places. Milestones and
 * ranks are read from the racers at each call, so both must be up to date before it.
 */
using SkiaSharp;

namespace Tormel.Game.Features.Challenges.DailyRace;

/// <summary>The racers on their way to the flag, each where its milestones have brought it. Who is ahead stands in front.</summary>
sealed class DailyRaceBar : Element
{
    const float MarkSize = 50;
    const float Thickness = 20;
    const float MoveTime = 0.5f;

    /// <summary>Racers with the same count stand a little apart.</summary>
    const float PlaceOffset = 14;

    /// <summary>
    /// Looked up by the racer entity itself, so the bar only works for the racers that stood in the
    /// standings when it was built.
    /// </summary>
    readonly Dictionary<GameEntity, RacerMark> marks = [];

    readonly float length;

    public DailyRaceBar(float width)
        : base("race")
    {
        SizeDelta = new(width, MarkSize);
        // What the whole way to the goal measures, less room for a mark, the offsets of all places
        // and a margin. With a width of 600 it is 600 - 50 - 4 * 14 - 20 = 474.
        length = width - MarkSize - (DailyRaceService.RacerCount - 1) * PlaceOffset - 20;
        foreach (var racer in DailyRaceService.Standings.Reverse())
        {
            var mark = marks[racer] = new RacerMark(racer, MarkSize);
            this.Put(mark.At(new(0, 0.5f), PlaceOf(racer)));
        }
        this.Put(Kit.Icon("flag", 44, Tones.Accent).At(new(1, 0.5f), -14, 8));
    }

    public void UpdateRank()
    {
        // From last to first, so that the leader is the last to become last sibling and ends up in
        // front.
        foreach (var racer in DailyRaceService.Standings.Reverse())
        {
            var mark = marks[racer];
            mark.SetAsLastSibling();
            Timeline
                .In(Host.Current.Scope)
                .Then(
                    Tweens.Float(
                        () => mark.AnchoredPosition.X,
                        PlaceOf(racer),
                        MoveTime,
                        x => mark.AnchoredPosition = new(x, 0)
                    )
                );
        }
    }

    /// <summary>
    /// At a length of 474 the first racer at the goal stands at 25 + 474 + 56 = 555, the last one
    /// without milestones at 25. The share is capped because several ranks gained at once can carry
    /// the player past the goal.
    /// </summary>
    float PlaceOf(GameEntity racer) =>
        MarkSize / 2
        + length * Math.Min(1, Share(racer))
        + PlaceOffset * (DailyRaceService.RacerCount - 1 - racer.dailyRaceRank.Value);

    static float Share(GameEntity racer) =>
        racer.dailyRaceMilestone.Value / (float)DailyRaceService.GetGoalLevels();

    protected override void Draw(SKCanvas canvas) =>
        canvas.FillBox(
            Shapes.Box(0, (Size.Y - Thickness) / 2, Size.X, Thickness),
            Thickness / 2,
            Configs.Theme.Well
        );
}
