using Tormel.Engine.Input;
using Tormel.Engine.Storage;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Blocks.Levels.Flow;
using Tormel.Game.Blocks.Levels.Saving;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Blocks.Taps;
using Tormel.Game.Builder.Entry;
using Tormel.Game.Features.Tutorials.Overlays;

namespace Tormel.Tests.Scenes.Meetings;

/// <summary>
/// Two things happen in a level, so many steps apart, and somebody plays who gives whatever comes its plain answer. Both
/// must have their turn, and the level its end.
/// </summary>
sealed class Meeting : IDisposable
{
    /// <summary>Levels won before.</summary>
    public const int Level = 139;
    public const int MostBlocks = 19;
    public const string LeagueSeen = "Tormel.Leaderboard.IntroPopupSeen";
    public const string SeasonSeen = "Halloween2030_WasMainScreenSeenKey";

    /// <summary>A season is on.</summary>
    public static readonly DateTime Start = new(2030, 10, 22, 12, 0, 0, DateTimeKind.Utc);

    /// <summary>Seconds that nobody waits for an answer.</summary>
    const double TooLong = 6;

    /// <summary>A row of three, and what stands apart from it.</summary>
    static readonly BlockData[] pile =
    [
        .. Enumerable.Range(0, 3).Select(static z => new BlockData(new(0, 0, z), BlockType.Fwd1X1)),
        .. Enumerable
            .Range(0, MostBlocks - 3)
            .Select(static i => new BlockData(new(3 + i % 4 * 2, i / 4 * 2, 0), BlockType.Fwd1X1)),
    ];

    readonly Happening[] both;
    readonly List<Happening> expected;
    readonly PlayedGame played;
    readonly SortedSet<string> faults = [];
    readonly Purses purses = new();
    double answeredAt;

    Meeting(Happening first, Happening second)
    {
        both = [first, second];
        expected =
        [
            .. both.Distinct()
                .Where(one =>
                    one.Sign != null
                    && !(one.IsOfLevel && both.Any(static other => other.EndsLevel))
                ),
        ];
        var store = PlayedGame.At(Level);
        store.SetInt(SeasonSeen, 1);
        store.SetInt(LeagueSeen, 1);
        store.SetString(
            $"Tormel.LevelStateSave.Level_{Level}",
            SafeJson.ToText(
                new LevelStateSave { RemainingBlocks = pile[..both.Min(static one => one.Blocks)] }
            )
        );
        foreach (var one in both)
            one.Prepare?.Invoke(store);
        var tuning = both.Select(static one => one.Tuning)
            .OfType<(string Key, int Value)>()
            .Select(static value => $"\"{value.Key}\": {value.Value}");
        played = new PlayedGame(store, $"{{{string.Join(", ", tuning)}}}", startsAt: Start);
        foreach (var one in both)
            one.Arrange?.Invoke();
    }

    /// <summary>Every two, in the same step, one step apart and half a second apart.</summary>
    public static IEnumerable<(Happening First, Happening Second, int Gap)> All =>
        from first in Happening.All.Index()
        from second in Happening.All.Index()
        from gap in new[] { 0, 1, 30 }
        where
            second.Item.Begin == null
                ? first.Index < second.Index && gap == 0
                : gap > 0 || !first.Item.NeedsHand || !second.Item.NeedsHand
        select (first.Item, second.Item, gap);

    static GameContext World => PlayedGame.World;

    static bool TakesTaps => !BlockInteraction.IsDisabled(Contexts.sharedInstance);

    static GameEntity? Lesson =>
        World.GetGroup(GameMatcher.OverlayTutorial).FirstOrDefault(static one => !one.isDestroyed);

    double Now => played.Game.Host.Clock.UnscaledTime;

    /// <returns>What went wrong; nothing when all was well.</returns>
    public static string Play((Happening First, Happening Second, int Gap) of)
    {
        using var meeting = new Meeting(of.First, of.Second);
        meeting.Play(of.Gap);
        return string.Join("; ", meeting.faults);
    }

    /// <summary>Things that bring coins, soon after which the game ends.</summary>
    public static IEnumerable<(
        Happening First,
        Happening Second,
        double Seconds,
        bool Crashes
    )> Closed =>
        from meeting in All
        where meeting is { First.Pays: true, Second.Pays: true, Gap: 1 }
        from seconds in new[] { 0.02, 0.2, 0.6, 1.2, 2.5 }
        from crashes in new[] { false, true }
        where !crashes || seconds > meeting.First.Unsaved
        select (meeting.First, meeting.Second, seconds, crashes);

    /// <returns>What the player has got who closed the game, if it isn't the same as for who played on.</returns>
    public static string Close((Happening First, Happening Second, double Seconds, bool Crashes) of)
    {
        var (usual, closed) = (Earn(closes: false), Earn(closes: true));
        return usual == closed ? "" : $"{closed} instead of {usual}";

        string Earn(bool closes)
        {
            using var meeting = new Meeting(of.First, of.Second);
            meeting.Begin(gap: 1);
            if (closes)
            {
                meeting.Live(static () => false, of.Seconds);
                meeting.purses.Return(meeting.played, of.Crashes);
            }
            if (LevelService.CompletedLevels == Level)
                meeting.Win();
            meeting.Live(static () => false, 8);
            // What else wanted to open at the new start may have come first.
            LevelService.StartAgain();
            meeting.Live(static () => false, 8);
            return meeting.purses.Places;
        }
    }

    void Begin(int gap)
    {
        played.Player.WaitFor(static () => World.isAllFadeInComplete, 20);
        purses.Open();
        Begin(both[0]);
        for (var i = 0; i < gap; i++)
            Step();
        Begin(both[1]);
    }

    void Play(int gap)
    {
        Begin(gap);
        Live(static () => false, 8);
        // What has found no place comes with one of the next levels.
        for (var level = 0; level < 2 && expected.Count > 0; level++)
            Win();
        foreach (var one in expected)
            faults.Add($"{one} never came");
        if (!Win())
            faults.Add("no way on");
        faults.UnionWith(purses.Compare());
        foreach (var error in played.Errors)
            faults.Add(error.Message);
    }

    void Begin(Happening one)
    {
        if (one.NeedsHand)
            Live(static () => LevelService.IsMainTrack && TakesTaps, 10);
        if (one.Begin?.Invoke(played) == false)
            expected.Remove(one);
    }

    bool Win()
    {
        var level = LevelService.CompletedLevels;
        return Live(
            () =>
            {
                if (TakesTaps)
                    PlayedGame.ClickFreeBlock();
                return LevelService.CompletedLevels > level;
            },
            60
        );
    }

    bool Live(Func<bool> isDone, double seconds)
    {
        for (var end = Now + seconds; Now < end; Step())
            if (isDone())
                return true;
        return false;
    }

    void Step()
    {
        played.Step();
        Watch();
        if (played.Player.Frame % 10 == 0)
            Answer();
    }

    void Answer()
    {
        if (!ModalService.Instance.HasAnyModalUi)
        {
            answeredAt = Now;
            if (Lesson is { } lesson && played.Player.CloseNote())
                Meet(lesson.asset.Value);
            else if (BrisquellService.Instance.IsOpen)
            {
                // Who is there needs no invitation.
                expected.RemoveAll(static one => one.Sign == nameof(BrisquellOfferPopup));
                played.Player.Strike(Key.Escape);
            }
            else if (!LevelService.IsMainTrack && World.isAllFadeInComplete)
                LevelService.StartCurrentLevel();
        }
        else if (FindAnswer() is var (view, place))
        {
            answeredAt = Now;
            Meet(view.GetType().Name);
            played.Player.Tap(place);
        }
        else if (Now - answeredAt > TooLong)
            faults.Add("something open takes no answer");
    }

    (ModalStageView, System.Numerics.Vector2)? FindAnswer()
    {
        var ready = played.Player.FindButtons();
        foreach (var modal in World.GetGroup(GameMatcher.ModalCategory))
            if (
                modal is { isDestroyed: false, hasView: true, view.Value: ModalStageView view }
                && view.PlainAnswer is { } answer
                && ready.Contains(answer)
            )
                return (view, answer.ScreenRect.Center);
        return null;
    }

    void Meet(string view)
    {
        if (expected.Find(one => one.Sign == view) is not { } one)
            return;
        expected.Remove(one);
        if (!one.NeedsHand && (BrisquellService.Instance.IsOpen || !LevelService.IsMainTrack))
            faults.Add($"{one} came elsewhere");
    }

    void Watch()
    {
        var open = World
            .GetGroup(GameMatcher.ModalCategory)
            .Where(modal =>
                modal is { isDestroyed: false, hasView: true }
                && both.Any(one => one.Sign == modal.view.Value.GetType().Name)
            )
            .DistinctBy(static modal => modal.modalCategory.Value)
            .Count();
        if (Lesson is { hasView: true, view.Value: TutorialOverlayView { Root.Alpha: > 0.5f } })
            open++;
        if (open > 1)
            faults.Add("one lies over the other");
        if (LevelService.IsMainTrack && World.isLevelFailed && PlayedGame.Left == 0)
            faults.Add("lost without a block left");
    }

    public void Dispose() => played.Dispose();
}
