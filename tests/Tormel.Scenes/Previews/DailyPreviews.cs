/*
 * Pictures the daily calendar, its trophies and the daily race, with the clock set to one fixed
 * moment for the calendar. Entries on a Host start from Stage, which sets clock and random numbers
 * and wins some days; Race adds a running race to it. Entries with a level play the real game and
 * set the clock themselves once the level is quiet. Days are won through Win, and the reward
 * progress is updated separately, so a day won after the update is still new to the screen.
 */
using Tormel.Engine;
using Tormel.Engine.Interface;
using Tormel.Engine.Interface.Layouts;
using Tormel.Engine.Interface.Pictures;
using Tormel.Engine.Maths;
using Tormel.Game;
using Tormel.Game.Base.Texts;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Ui.Views;
using Tormel.Game.Blocks.Interface;
using Tormel.Game.Features.Challenges.Daily;
using Tormel.Game.Features.Challenges.DailyRace;

namespace Tormel.Scenes.Previews;

/// <summary>The calendar in the middle of July.</summary>
static class DailyPreviews
{
    /// <summary>
    /// One fixed moment keeps the calendar the same at each run. The days won below and the button
    /// "18" depend on it, so they must be changed together.
    /// </summary>
    static readonly DateTime now = new(2026, 7, 17, 15, 48, 10);

    [Shown]
    public static IEnumerable<Preview> List =>
        [
            new("daily/trophies", ShowTrophies),
            new("daily/calendar", host => OpenCalendar(host)),
            new(
                "daily/day won",
                host =>
                {
                    // Stage has already updated the reward progress, so the win of the 17th comes
                    // on top of it when the screen opens.
                    var game = Stage(host);
                    Win(17);
                    game.ReplaceLastDailyChallengePlayedMetadata(now.Date, "", "", 1);
                    game.Open<DailyChallengesScreenView>();
                },
                3.4
            ),
            new("daily/past month", host => OpenCalendar(host, new(2026, 3, 1))),
            new("daily/tomorrow", 42, LookAtTomorrow),
            new("daily/in play", 42, PlayToday, 1.5),
            new("daily/race offer", host => Open<DailyRaceStartPopupView>(host), 3),
            new("daily/race choice", host => Open<DailyRaceStartDifficultiesPopupView>(host), 3),
            new("daily/race standings", host => Open<DailyRaceDetailPopupView>(host), 3),
            new("daily/race won", host => Open<DailyRaceEndPopupView>(host), 3),
            new(
                "daily/race lost",
                host =>
                {
                    // Turns the order round so that the leading player ends last: among three
                    // racers rank 1 becomes 3, 2 stays and 3 becomes 1. The standings are copied
                    // first because the loop changes the ranks they are built from.
                    var game = Race(host);
                    foreach (var racer in DailyRaceService.Standings.ToArray())
                        racer.ReplaceDailyRaceRank(4 - racer.dailyRaceRank.Value);
                    game.Open<DailyRaceEndPopupView>();
                },
                3
            ),
            new("daily/race beside the pile", 101, player => ShowBar(player, isOpen: false)),
            new("daily/race opened", 101, player => ShowBar(player, isOpen: true)),
        ];

    /// <summary>The third won day of the month brings the first piece of its trophy.</summary>
    [Shown]
    public static IEnumerable<Moment> Moments =>
        [new("daily/a piece of the trophy", 42, ShowThirdDay, Frames: 15, Interval: 0.2)];

    /// <summary>
    /// The progress is updated after two wins and not after the third, so the piece earned on the
    /// 17th is still to come when the screen opens.
    /// </summary>
    static void ShowThirdDay(Player player)
    {
        player.WaitForQuietLevel();
        Host.Current.Clock.SetUtcNow(now);
        Win(15);
        Win(16);
        DailyChallengeService.UpdateRewardProgress(now.Year, now.Month);
        Win(17);
        var game = Contexts.sharedInstance.game;
        game.ReplaceLastDailyChallengePlayedMetadata(now.Date, "", "", 1);
        game.Open<DailyChallengesScreenView>();
    }

    static void Open<T>(Host host)
        where T : ModalStageView, new() => Race(host).Open<T>();

    /// <summary>A race after some hours, in which the player is ahead.</summary>
    static GameContext Race(Host host)
    {
        // Stage comes first because it sets the clock and creates the context. The racers must
        // exist before the race starts and is advanced.
        var game = Stage(host);
        game.ReplaceDailyRaceStatus(DailyRaceStatus.None);
        game.ReplaceDailyRacePreviousRank(0);
        game.ReplaceDailyRaceStartTime(now.AddHours(-13));
        DailyRaceService.CreateRacers();
        DailyRaceService.StartDailyRace(1);
        DailyRaceService.Advance(2);
        return game;
    }

    /// <summary>
    /// Finds the day by its number as text: 18 is the day after the fixed date.
    /// </summary>
    static void LookAtTomorrow(Player player)
    {
        OpenCalendar(player);
        player.Press("18");
    }

    static void OpenCalendar(Player player)
    {
        player.WaitForQuietLevel();
        // Set before the calendar opens, so that it opens on the fixed day and not on the real
        // one.
        Host.Current.Clock.SetUtcNow(now);
        MainScreen.Open(Place.Calendar);
    }

    static void PlayToday(Player player)
    {
        OpenCalendar(player);
        // The button is found by its text in the current language, so this works in any of them.
        player.Press(Localization.Current[Localization.KeyAnswerPlay]);
        player.Wait(1);
        player.WaitForQuietLevel();
        for (var i = 0; i < 5; i++)
            player.TapFreeBlock();
    }

    static void ShowBar(Player player, bool isOpen)
    {
        player.WaitForQuietLevel();
        var game = Contexts.sharedInstance.game;
        // Counts back from the host's own clock, since this preview doesn't set the fixed date.
        game.ReplaceDailyRaceStartTime(Host.Current.Clock.UtcNow.AddHours(-10));
        DailyRaceService.StartDailyRace(1);
        DailyRaceService.Advance(2);
        // With isOpen false the entity is created without the flag, and the bar stays closed.
        game.CreateEntity().isOpenDailyRaceExtendableUi = isOpen;
    }

    /// <summary>
    /// Without a month the focus is left alone; otherwise it is set before the screen opens, as for
    /// the past month.
    /// </summary>
    static void OpenCalendar(Host host, DateTime? month = null)
    {
        var game = Stage(host);
        if (month is { } focused)
            game.ReplaceFocusedDailyChallengeMonth(focused);
        game.Open<DailyChallengesScreenView>();
    }

    /// <summary>A player who has won most days.</summary>
    static GameContext Stage(Host host)
    {
        // The clock and the seeded random numbers come before the stage, so that what is built on
        // it comes out the same each time.
        host.Clock.SetUtcNow(now);
        RandomService.CreateRandomServices(4);
        var game = new UiStage(host).Contexts.game;
        // Leaves 4, 7, 8, 10 and 14 to 16 as missed days, and the 17th free for the preview that
        // wins it.
        foreach (var day in (int[])[1, 2, 3, 5, 6, 9, 11, 12, 13])
            Win(day);
        DailyChallengeService.UpdateRewardProgress(now.Year, now.Month);
        DailyChallengeService.UpdateRewardStep(now.Year, now.Month);
        return game;
    }

    /// <summary>
    /// The day must exist in the month of the fixed date, or the date can't be made.
    /// </summary>
    static void Win(int day) => DailyChallengeService.CompleteDay(new(now.Year, now.Month, day));

    static void ShowTrophies(Host host)
    {
        var root = host.Interface.AddRoot("sheet", 0, RootArea.Window);
        var grid = new Grid(6, root) { Spacing = 10, RowSpacing = 30 };
        grid.Fill();
        // The three pieces of a trophy each fill the same element, so they lie over one another
        // and together show it whole.
        foreach (var toy in Configs.TormelDailyChallenges.Trophies)
        {
            var trophy = new Element("trophy", grid) { Height = 700 };
            for (var piece = 1; piece <= 3; piece++)
                new Picture($"{toy}-{piece}", trophy).Fill();
        }
    }
}
