/*
 * Sets one stop per league in a row above a bar, with the player's flag on top of the current
 * stop. GoOn plays the step to the next league: the flag changes its parent, slides and hops over
 * while the bar fills, and then the new stop opens. The popup that owns the road passes its scope
 * to GoOn and sets PlayerFlag when the flag changes.
 */
using Tormel.Game.Base.Ui.Flags;
using Tormel.Game.Features.League.Week;
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.League.Popups;

/// <summary>
/// The six leagues side by side: those reached, the player's with a flag on it, and what is still to come and to be won.
/// </summary>
sealed class LeagueRoad : Panel
{
    const float MoveTime = 1;

    readonly Stop[] stops;
    readonly Bar bar = new() { From = Tones.Sun, To = (theme, _) => theme.Sun.Face };
    readonly Flag marker = new(width: 96);

    public LeagueRoad(LeaderboardLeagueType league)
    {
        // Stops are later found by the number of their league, so the enum's values must run from
        // 0 without gaps.
        stops = [.. Enum.GetValues<LeaderboardLeagueType>().Select(one => new Stop(one, league))];
        marker.Code = Contexts.sharedInstance.game.leaderboardPlayerFlagId.Value;
        var row = new Row { Spacing = 4 };
        foreach (var stop in stops)
            row.Put(stop.Growing());
        Padding = new(28, 118, 28, 40);
        Spacing = 22;
        Across = Align.Stretch;
        this.Put(row, bar.High(30));
        bar.Value = ShareOf(league);
        Mark(stops[(int)league]);
    }

    public string PlayerFlag
    {
        set => marker.Code = value;
    }

    /// <summary>The player's flag goes on to the next league, which opens.</summary>
    public Timeline GoOn(Scope scope, LeaderboardLeagueType next)
    {
        var stop = stops[(int)next];
        // Taken before Mark hangs the flag on another stop, as its position changes with that.
        var from = marker.Position;
        var timeline = Timeline.In(scope);
        timeline.Unscaled = true;
        // First the flag gets its new parent and is shifted back by the way between, so that it
        // seems not to have moved. The slide starts 0.01 later because it reads its first x from
        // that shift. From there x runs up to 0, and Height follows it: 14 at -160, 84 at -80 and
        // 14 again at 0.
        timeline
            .At(0.25f, () =>
            {
                Mark(stop);
                var way = marker.ToLocal(from) - marker.ToLocal(marker.Position);
                marker.AnchoredPosition += new Vector2(way.X, way.Y);
                bar.FillTo(ShareOf(next), MoveTime);
            })
            .At(
                0.26f,
                Tweens
                    .Float(
                        () => marker.AnchoredPosition.X,
                        0,
                        MoveTime,
                        x => marker.AnchoredPosition = new(x, Height(x))
                    )
                    .By(Ease.InOutSine)
            )
            .At(MoveTime + 0.3f, stop.Open)
            .At(MoveTime + 0.3f, static () => Sounds.Play(Sound.RankUp));
        return timeline;

        // It hops over.
        static float Height(float x) => 14 + 70 * MathF.Sin(Math.Clamp(-x / 160, 0, 1) * MathF.PI);
    }

    /// <summary>
    /// Six leagues have five steps between them: the first gives 0, the second 0.2 and the last 1.
    /// </summary>
    static float ShareOf(LeaderboardLeagueType league) => (int)league / 5f;

    /// <summary>
    /// The flag's lower edge is tied to the top of the stop, 14 above it, which is also where the
    /// hop begins and ends.
    /// </summary>
    void Mark(Stop stop) => stop.Put(marker.At(new(0.5f, 1), y: 14).PivotAt(0.5f, 0));

    sealed class Stop : Column
    {
        readonly Picture cup;
        readonly UiIcon sign;
        readonly UiIcon gift;

        public Stop(LeaderboardLeagueType league, LeaderboardLeagueType player)
        {
            var look = LeaderboardService.GetLeagueSpecification(league);
            // The player's own league counts as reached.
            var isReached = league <= player;
            cup = new Picture(look.CupSprite)
            {
                SizeDelta = new(140),
                Alpha = isReached ? 1 : 0.4f,
            };
            sign = Icon(isReached ? "check" : "lock", 40, isReached ? Tones.Mint : Tones.Mute);
            // The last one has the greatest of them.
            gift = Icon(
                "gift",
                league == LeaderboardLeagueType.Diamond ? 60 : 44,
                league == LeaderboardLeagueType.Diamond ? Tones.Sun : Tones.Accent
            );
            gift.Active = !isReached;
            Spacing = 8;
            var signs = Row(sign, gift);
            (signs.Spacing, signs.Height) = (8, 60);
            this.Put(cup, Caption(LeagueTexts.ShortNameOf(league)), signs);
        }

        /// <summary>
        /// Brings the stop to the look that the constructor gives a reached one: full cup, mint
        /// check, no gift. A change to one belongs in the other too.
        /// </summary>
        public void Open()
        {
            cup.Alpha = 1;
            sign.Sprite = "check";
            sign.Tone = Tones.Mint;
            gift.Active = false;
            // Runs in the host's scope and not in the one given to GoOn, so the punch does not
            // hang on the popup's.
            Timeline
                .In(Host.Current.Scope)
                .Then(Tweens.PunchScale(cup, new(0.25f, 0.25f, 0), 0.5f, 5))
                .Unscaled = true;
        }
    }
}
