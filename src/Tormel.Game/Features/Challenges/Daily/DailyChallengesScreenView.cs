using System.Globalization;
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.Challenges.Daily;

/// <summary>
/// The calendar: a tab for each month, with its trophy and its days. The day that is chosen stands above them on the violet
/// card and can be played from there.
/// </summary>
[ViewAsset("DailyChallengesScreen")]
public sealed class DailyChallengesScreenView : FullScreen, IAnyAllDailyChallengesUnlockedListener
{
    const int DaysOfWeek = 7;
    const float TileGap = 14;
    const float StampTime = 0.6f;

    readonly Dictionary<DateTime, DailyChallengeEntry> entries = [];
    Tabs? tabs;
    Column chosen = null!;
    DailyChallengeMonthData[] months = [];
    DailyChallengeMonthData month = null!;
    DateTime today;

    protected override string Title => Localization.KeyCalendarTitle;

    static DateTimeFormatInfo Dates => LocalizationService.Instance.Dates;

    protected override void Build()
    {
        Scope.Listen<IAnyAllDailyChallengesUnlockedListener>(this);
        ShowMonths();
    }

    public void OnAnyAllDailyChallengesUnlocked(GameEntity entity) => ShowMonths();

    /// <summary>At midnight the calendar turns its page by itself.</summary>
    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (!IsLinked || today == DailyChallengeService.Today)
            return;
        if ((month.Year, month.Month) == (today.Year, today.Month))
            Contexts.game.ReplaceFocusedDailyChallengeMonth(DailyChallengeService.Today);
        ShowMonths();
    }

    void ShowMonths()
    {
        today = DailyChallengeService.Today;
        months =
        [
            .. DailyChallengeService
                .GetMonthData()
                .Where(month =>
                    month.DateTime <= today || Contexts.game.isAllDailyChallengesUnlocked
                ),
        ];
        var focused = Contexts.game.hasFocusedDailyChallengeMonth
            ? Contexts.game.focusedDailyChallengeMonth.Value
            : today;
        var shown = Array.FindLastIndex(months, month => month.DateTime <= focused);
        tabs?.Destroy();
        tabs = new Tabs(
            ShowMonth,
            [
                .. months.Select(static month =>
                    ("", Short(Dates.GetAbbreviatedMonthName(month.Month)))
                ),
            ]
        );
        Tabs(tabs);
        if (shown > 0)
            tabs.Selected = shown;
        else
            ShowMonth(0);
    }

    void ShowMonth(int index)
    {
        month = months[index];
        Contexts.game.ReplaceFocusedDailyChallengeMonth(month.DateTime);
        Rename($"{Capital(Dates.GetMonthName(month.Month))} {month.Year}");
        Clear();
        entries.Clear();
        var (year, number) = (month.Year, month.Month);
        var won = DailyChallengeService.GetCurrentRewardProgress(year, number);
        var step = DailyChallengeService.GetCurrentRewardStep(year, number);
        var progress = new DailyChallengeMonthProgressionView(month, won, step);
        chosen = new Column { Across = Align.Stretch };
        Add(chosen, progress, Days());
        Choose(FirstChoice());
        var (newWon, newStep) = (
            DailyChallengeService.GetNewRewardProgress(year, number),
            DailyChallengeService.GetNewRewardStep(year, number)
        );
        if (newWon == won)
            return;
        var motion = Timeline.In(Scope);
        motion.Unscaled = true;
        progress.GoOn(newWon, newStep, motion);
        if (
            Contexts.game.hasLastDailyChallengePlayedMetadata
            && entries.TryGetValue(
                Contexts.game.lastDailyChallengePlayedMetadata.Date,
                out var played
            )
        )
            played.Stamp(motion, StampTime);
        DailyChallengeService.UpdateRewardProgress(year, number);
        if (newStep > step || newWon == month.Days)
            motion.At(DailyChallengeMonthProgressionView.GoOnTime, () =>
                Root.Put(new Confetti(isNear: true), new Confetti())
            );
        if (newStep <= step)
            return;
        DailyChallengeService.UpdateRewardStep(year, number);
        Tracking.Instance.TrackDailyChallengeMilestoneCompleted(step, month.DateTime);
    }

    /// <summary>Some languages write months small, but not in titles.</summary>
    static string Capital(string name) =>
        char.ToUpper(name[0], LocalizationService.Instance.Culture) + name[1..];

    /// <summary>"Jul", "Mon": some languages end them with a dot.</summary>
    static string Short(string name) => Capital(name.TrimEnd('.'));

    /// <summary>Today; in a past month the last day that isn't won.</summary>
    DateTime FirstChoice() =>
        entries.ContainsKey(today)
            ? today
            : entries.Keys.LastOrDefault(
                static day => !DailyChallengeService.IsDayCompleted(day),
                entries.Keys.Last()
            );

    /// <summary>A row for each week. Days after tomorrow are still a secret.</summary>
    Panel Days()
    {
        var names = new Grid(DaysOfWeek) { Spacing = TileGap };
        for (var i = 0; i < DaysOfWeek; i++)
        {
            var weekday = (DayOfWeek)(((int)Dates.FirstDayOfWeek + i) % DaysOfWeek);
            names.Put(
                Text(
                    Short(Dates.GetAbbreviatedDayName(weekday)),
                    UiLabelStyle.Small,
                    TextAlign.Center
                )
            );
        }
        var before = ((int)month.DateTime.DayOfWeek - (int)Dates.FirstDayOfWeek).Mod(DaysOfWeek);
        // Six weeks have no more room than five.
        var isLong = before + month.Days > 5 * DaysOfWeek;
        var days = new Grid(DaysOfWeek)
        {
            Spacing = TileGap,
            RowSpacing = isLong ? 10 : 16,
            Aspect = isLong ? 0.72f : 0,
        };
        for (var i = 0; i < before; i++)
            days.Put(new Element("gap"));
        for (var i = 0; i < month.Days; i++)
        {
            var day = month.DateTime.AddDays(i);
            days.Put(StateOf(day) is { } state ? Entry(day, state) : new SecretDay(day.Day));
        }
        return new Panel(names, days)
        {
            Padding = new(32, 22, 32, 34),
            Spacing = 16,
            Across = Align.Stretch,
        };
    }

    DailyChallengeEntry Entry(DateTime day, DayState state) =>
        entries[day] = new DailyChallengeEntry(day.Day, state, () => Choose(day));

    DayState? StateOf(DateTime day) =>
        DailyChallengeService.IsDayCompleted(day) ? DayState.Won
        : Contexts.game.isAllDailyChallengesUnlocked || DailyChallengeService.IsCurrentDay(day)
            ? DayState.Today
        : DailyChallengeService.IsTomorrow(day) ? DayState.Tomorrow
        : DailyChallengeService.IsAfterTomorrow(day) ? null
        : DayState.Missed;

    void Choose(DateTime day)
    {
        foreach (var (date, entry) in entries)
            entry.IsChosen = date == day;
        foreach (var old in chosen.Children.ToArray())
            old.Destroy();
        if (StateOf(day) is { } state)
            chosen.Put(DayCard.Of(day, month.DailyChallenges[day.Day - 1], state));
    }

    /// <summary>The place of a day that isn't open yet.</summary>
    sealed class SecretDay : Element
    {
        public SecretDay(int day)
            : base("secret day")
        {
            var number = Kit.Text($"{day}", new(40, FontWeight.Black, Tones.Ink2));
            number.Alpha = 0.45f;
            this.Put(number.At(new(0.5f)));
        }

        protected override void Draw(SkiaSharp.SKCanvas canvas) =>
            canvas.FillBox(
                Shapes.Box(0, 0, Size.X, Size.Y),
                32,
                Configs.Theme.Well.WithAlpha(0.5f)
            );
    }
}
