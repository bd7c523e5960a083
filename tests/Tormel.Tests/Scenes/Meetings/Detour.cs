using Tormel.Engine.Input;
using Tormel.Engine.Storage;
using Tormel.Engine.Time;
using Tormel.Game.Base.Texts;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Blocks.Levels.Flow;
using Tormel.Game.Blocks.Roles;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Blocks.Taps;
using Tormel.Game.Features.BattlePass;
using Tormel.Game.Features.Challenges.DailyRace;
using Tormel.Game.Features.Challenges.Levels;
using Tormel.Game.Features.Challenges.Playing;
using Tormel.Game.Features.MainTrack.Ending;
using Tormel.Game.Features.Modes;
using Tormel.Game.Features.Modes.Framework.Interface;
using Tormel.Game.Features.SpecialBlocks.GoldenBlocks;
using Tormel.Game.Features.Tutorials.Overlays;
using Tormel.Game.Main.Developer;
using Tormel.Game.Main.Dock;
using Tormel.Scenes;
using Tormel.Scenes.Modes;

namespace Tormel.Tests.Scenes.Meetings;

/// <summary>
/// Something becomes due in a challenge or a mode, which then ends in one way or another. What was due comes once, and the
/// player finds the main track as it was left.
/// </summary>
sealed class Detour : IDisposable
{
    /// <summary>Levels won before. The present one has blocks that turn, and can't be won without that.</summary>
    const int Level = 200;

    /// <summary>Seconds that nobody waits for an answer.</summary>
    const double TooLong = 8;

    static readonly string[] endings =
    [
        "won",
        "lost",
        "helped",
        "lost again",
        "break refused",
        "left",
        "closed",
        "power cut",
    ];

    /// <summary>Other levels than those of the main track, and how they begin.</summary>
    static readonly Dictionary<string, Action> kinds = new(
        ModeStarts.All.Where(static start => start.Key != "builder")
    )
    {
        ["moves"] = static () => ChallengeStart.Play(4, ChallengeCategory.Normal),
    };

    static readonly Due[] dues =
    [
        new("nothing", "", static _ => false),
        new("rank", "NormalLevelUpPopupView", static _ =>
        {
            World.ReplaceCurrentUserLevelBarProgress(0.999f);
            return true;
        }),
        new("gold", "GoldenBlockPopup", static _ =>
        {
            if (!GoldenBlockService.GoldenBlockEnabled)
                return false;
            GoldenBlockService.SpawnGoldenBlock();
            var gold = World.GetGroup(GameMatcher.GoldenBlock).FirstOrDefault();
            gold?.isClickedBlock = true;
            return gold != null;
        }),
        new("race of the day", "DailyRaceEndPopupView", static detour =>
        {
            World.ReplaceDailyRaceStartTime(detour.Clock.UtcNow);
            DailyRaceService.StartDailyRace(0);
            for (var hour = 0; hour <= 24; hour++)
                new DailyRaceCheats().FastForward1Hour();
            return true;
        }),
        new("new day", "DailyRewardsPopup", static detour => detour.ComeBackAfter(days: 1)),
        new("week of the league", "LeaderboardLeagueWeekEndPopupView", static detour =>
            detour.ComeBackAfter(days: 8)
        ),
        new("season", "SeasonOverPopup", static detour =>
        {
            new BattlePassThemeCheats().Add100BattlePassTokens();
            detour.played.Step(3);
            return detour.ComeBackAfter(days: 40);
        }),
        new("midnight", "", static detour =>
        {
            detour.Clock.SetUtcNow(detour.Clock.UtcNow.Date.AddDays(1));
            return false;
        }),
    ];

    readonly string kind;
    readonly string ending;
    readonly PlayedGame played;
    readonly Purses purses = new();
    readonly SortedSet<string> faults = [];
    readonly List<string> met = [];
    ModalStageView? last;
    ModePlayer? mode;
    Action? doing;
    double answeredAt;
    bool wantsHelp;

    Detour(string kind, string ending)
    {
        (this.kind, this.ending) = (kind, ending);
        var store = PlayedGame.At(Level);
        store.SetInt(Meeting.LeagueSeen, 1);
        store.SetInt(Meeting.SeasonSeen, 1);
        foreach (var player in ModePlayer.All)
            player.Learn(store);
        played = new PlayedGame(store, startsAt: Meeting.Start);
        played.Player.WaitForQuietLevel();
        World.isLeaderboardStartNewWeek = true;
        purses.Open();
    }

    public static IEnumerable<(string Kind, Due Due, string Ending)> All =>
        from kind in kinds.Keys
        from due in dues
        from ending in endings
        select (kind, due, ending);

    static GameContext World => PlayedGame.World;

    Clock Clock => played.Game.Host.Clock;

    static bool IsAway => !LevelService.IsMainTrack;

    static bool IsOpen =>
        World
            is {
                isLevelCompleteRequested: false,
                isLevelComplete: false,
                isLevelFailed: false,
                isAllFadeInComplete: true
            }
        && !ModalService.Instance.HasAnyModalUi;

    static bool IsLost => World.isLevelFailed || Contexts.sharedInstance.gameMode.isPvpLevelTimeOut;

    /// <summary>All blocks, and which of them are special.</summary>
    static string Pile =>
        string.Join(
            "\n",
            BlockService
                .BlockGroup.Select(static block =>
                    SafeJson.ToText(BlockService.GetRecord(block)) + BlockRoles.IsPlain(block)
                )
                .Order()
        );

    /// <returns>What went wrong; nothing when all was well.</returns>
    public static string Play((string Kind, Due Due, string Ending) of)
    {
        using var detour = new Detour(of.Kind, of.Ending);
        detour.Play(of.Due);
        return string.Join("; ", detour.faults);
    }

    void Play(Due due)
    {
        PlayedGame.ClickFreeBlock();
        Live(static () => false, 1);
        var pile = Pile;
        kinds[kind]();
        Live(static () => IsAway && IsOpen, 20);
        Live(static () => false, 0.5);
        mode = ModePlayer.All.FirstOrDefault(static player =>
            Tormel.Game.Features.Modes.Framework.GameModeManagementService.IsActive(player.ModeId)
        );
        var isDue = due.Begin(this);
        End();
        if (!Live(static () => !IsAway && IsOpen, 60))
            faults.Add("no way home");
        Live(static () => false, 2);
        if (Pile != pile)
            faults.Add("the pile isn't as it was left");
        // One level shows one thing, and others may be in front.
        for (var level = 0; level < 4 && isDue && !met.Contains(due.Sign); level++)
            Win();
        if (isDue && !met.Contains(due.Sign))
            faults.Add($"{due.Name} never came");
        if (!Win())
            faults.Add("no way on");
        faults.UnionWith(purses.Compare());
        faults.UnionWith(played.Errors.Select(static error => error.Message));
    }

    void End()
    {
        if (ending is "left" or "closed" or "power cut")
            Do(PlayWell, static () => false, 1);
        if (ending is "closed" or "power cut")
            purses.Return(played, crashes: ending != "closed");
        if (ending is "lost" or "break refused" or "helped" or "lost again")
            Do(PlayBadly, static () => IsLost, 60);
        wantsHelp = ending is "break refused" or "helped" or "lost again";
        if (ending is "helped" or "lost again")
            Live(() => !wantsHelp && IsOpen || !IsAway, 15);
        if (ending == "lost again")
            Do(PlayBadly, static () => IsLost, 60);
        if (ending is "won" or "helped")
            Do(PlayWell, static () => World.isLevelComplete, 90);
        doing = Leave;
    }

    bool ComeBackAfter(int days)
    {
        played.Game.Pause();
        Clock.SetUtcNow(Clock.UtcNow.AddDays(days));
        played.Game.Resume();
        return true;
    }

    void Do(Action what, Func<bool> isDone, double seconds)
    {
        doing = what;
        Live(() => isDone() || !IsAway, seconds);
        doing = null;
    }

    void PlayWell()
    {
        if (mode != null)
            mode.PlayWell();
        else if (kind == "endless")
            EndlessPlayer.FindBlock()?.isClickedBlock = true;
        else if (World.hasNextMemoryStep)
            FindNumber(static step => step == World.nextMemoryStep.Value)?.isClickedBlock = true;
        else
            PlayedGame.ClickFreeBlock();
    }

    void PlayBadly()
    {
        if (mode is { CanLose: true })
            mode.PlayBadly();
        else if (World.hasNextMemoryStep)
            FindNumber(static step => step > World.nextMemoryStep.Value)?.isClickedBlock = true;
        else if (World.hasChallengeRemainingMoves)
            World.ReplaceChallengeRemainingMoves(0);
        else if (World.hasChallengeRemainingMovesAndTime)
            World.ReplaceChallengeRemainingMovesAndTime(0, 10);
        else if (World.hasChallengeRemainingTime)
        {
            World.ReplaceChallengeRemainingTime(0.05f);
            World.isChallengeTimerStarted = true;
        }
        else
            PlayWell();
    }

    static GameEntity? FindNumber(Predicate<int> isWanted) =>
        World
            .GetGroup(GameMatcher.MemoryStep)
            .FirstOrDefault(block => isWanted(block.memoryStep.Value));

    void Leave()
    {
        if (Clock.Frame % 60 != 0)
            return;
        if (kind == "endless")
            DockButtons.Get(ButtonType.Home).Open();
        else if (ChallengesService.IsPlaying)
            // It leads to the cross.
            played.Player.Strike(Key.Escape, Key.Enter);
        else
            played.Player.Strike(Key.Escape);
    }

    bool Win()
    {
        var level = LevelService.CompletedLevels;
        return Live(
            () =>
            {
                if (!BlockInteraction.IsDisabled(Contexts.sharedInstance))
                    PlayedGame.ClickFreeBlock();
                return LevelService.CompletedLevels > level;
            },
            90
        );
    }

    bool Live(Func<bool> isDone, double seconds)
    {
        for (var end = Clock.UnscaledTime + seconds; Clock.UnscaledTime < end; )
        {
            if (isDone())
                return true;
            played.Step();
            if (Clock.Frame % 3 == 0 && IsAway && IsOpen && !played.Player.IsInBreak)
                doing?.Invoke();
            if (Clock.Frame % 10 == 0)
                Answer();
        }
        return false;
    }

    void Answer()
    {
        var top = AutoClosePopups.Top;
        if (top != null && top != last)
            met.Add(top.GetType().Name);
        last = top;
        if (played.Player.IsInBreak && ending == "break refused")
            played.Player.Strike(Key.Escape);
        if (OverlayTutorialService.HasActiveOverlayTutorial)
            played.Player.CloseNote();
        if (top == null || played.Player.IsInBreak || Press(top))
            answeredAt = Clock.UnscaledTime;
        else if (Clock.UnscaledTime - answeredAt > TooLong)
            faults.Add($"{top.GetType().Name} takes no answer");
    }

    bool Press(ModalStageView top)
    {
        var player = played.Player;
        if (top is GameModeQuitWarningPopup)
            return player.Press(Localization.Current[Localization.KeyGameModeQuitLeave], 0);
        if (top is not FailPopup || !wantsHelp)
            return player.GoOn();
        if (player.FindBiggestButton(Player.OffersBreak) is not { } help)
            return false;
        player.Tap(help);
        wantsHelp = false;
        return true;
    }

    public void Dispose() => played.Dispose();

    /// <param name="Sign">The view in which the player meets it.</param>
    /// <param name="Begin">False when it can't be or has nothing to show.</param>
    internal sealed record Due(string Name, string Sign, Func<Detour, bool> Begin)
    {
        public override string ToString() => Name;
    }
}
