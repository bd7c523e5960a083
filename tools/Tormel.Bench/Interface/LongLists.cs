/*
 * Times the challenges screen with a thousand entries: opening it for the first time and later,
 * entering a group, and scrolling to its end. Open, Enter and Scroll share the variable screen and
 * must run in that order, as Open fetches the screen that the other two use. Draw does a step and
 * records a picture, and is part of each time taken.
 */
using SkiaSharp;
using Tormel.Engine;
using Tormel.Engine.Interface.Scrolling;
using Tormel.Engine.Storage;
using Tormel.Game.Base.Ui.Settings;
using Tormel.Game.Base.Ui.Views;
using Tormel.Game.Features.Challenges.Choosing;
using Tormel.Game.Features.Challenges.Levels;
using Tormel.Scenes;

namespace Tormel.Bench.Interface;

/// <summary>The screen of the challenges, if there were a thousand of them.</summary>
sealed class LongLists : ISection
{
    const int Count = 1000;
    const int Rounds = 8;

    /// <summary>Three screens a second.</summary>
    const float ScrollPerStep = 96;

    public string Name => "A thousand challenges";

    public string Floor => "a step while the screen stands still";

    public string Rest =>
        "making cards: all of the groups, but only those challenges that are in sight";

    public void Run(Report report)
    {
        using var host = new Host(
            new() { Store = new MemoryStore(), ContentFolder = Folders.Content }
        );
        var game = new UiStage(host).Contexts.game;
        AddChallenges(game);
        using var recorder = new SKPictureRecorder();
        ChallengesScreen screen = null!;
        // Made after AddChallenges, because it is built from the challenges that exist by then.
        var group = new ChallengeGroup(0, ChallengesService.GetChallenges(0));
        // Starting from the largest value, the first round always sets the time and later rounds
        // can only lower it.
        var (opening, entering) = (double.MaxValue, double.MaxValue);
        // One entry for each step of the way, holding its best time over all rounds.
        var scrolling = new List<double>();
        // By then a player has seen other screens.
        var other = game.Open<SettingsScreenView>();
        Draw();
        other.isDestroyed = true;
        host.Run(1);
        // Counted in the processor's time, with all the compiling of a first time.
        var before = Environment.CpuUsage.TotalTime;
        // Stands before the rounds, since only the first opening pays for compiling.
        Open();
        report.Figure(
            "opening the screen for the first time",
            (Environment.CpuUsage.TotalTime - before).TotalMicroseconds,
            "µs",
            0
        );
        screen.Close();
        host.Run(1);
        // The best of some rounds: a busy machine is no fault of the screen.
        for (var round = 0; round < Rounds; round++)
        {
            opening = Math.Min(opening, Report.TimeOf(Open));
            // A step outside the timing, so that what the opening leaves behind is not charged to
            // the group.
            host.Run(1);
            entering = Math.Min(entering, Report.TimeOf(Enter));
            host.Run(2);
            Scroll();
            screen.Close();
            host.Run(1);
        }
        var floor = Report.BestOf(Draw);
        report.Figure("opening the screen", opening, "µs", floor);
        report.Figure("opening a group with all of them", entering, "µs", floor);
        // The largest of the best times: a step counts as slow only if it was slow in each round.
        report.Figure("the slowest step on the way to the last", scrolling.Max(), "µs", floor);

        void Open()
        {
            var entity = game.Open<ChallengesScreen>();
            Draw();
            screen = (ChallengesScreen)entity.view.Value;
        }

        void Enter()
        {
            screen.ShowGroup(group);
            Draw();
        }

        void Scroll()
        {
            var scroll = screen.Root.GetInChildren<ScrollView>()!;
            // Back to the start at once and outside the timing, so that a step of the same number
            // covers the same stretch in each round.
            scroll.ScrollTo(0, seconds: 0);
            // Stops within one unit of the end, so that an offset which comes to rest a fraction
            // short of the range does not keep the loop going.
            for (var step = 0; scroll.Offset < scroll.Range - 1; step++)
            {
                var time = Report.TimeOf(() =>
                {
                    scroll.ScrollTo(scroll.Offset + ScrollPerStep, seconds: 0);
                    Draw();
                });
                // In the first round a step adds its entry and is then compared with itself. Times
                // of 300, 250 and 280 in three rounds leave 250.
                if (step == scrolling.Count)
                    scrolling.Add(time);
                scrolling[step] = Math.Min(scrolling[step], time);
            }
        }

        void Draw()
        {
            host.Step();
            host.Interface.Draw(recorder.BeginRecording(new(0, 0, 1280, 800)), null);
            recorder.EndRecording().Dispose();
        }
    }

    /// <summary>
    /// Fills one category with levels 0 to 999. Even ones are completed and odd ones unlocked, so
    /// none of the cards is a locked one.
    /// </summary>
    static void AddChallenges(GameContext game)
    {
        game.ReplaceCurrentChallengeCategory(ChallengeCategory.Normal);
        for (var level = 0; level < Count; level++)
        {
            var challenge = game.CreateEntity();
            challenge.AddChallengeLevel(level, ChallengeCategory.Normal);
            challenge.AddChallengeType(ChallengeType.Moves);
            challenge.AddChallengeMoves(40);
            challenge.AddChallengeUnlockLevel(level);
            challenge.AddChallengeCosts(0);
            challenge.AddChallengeReward(45);
            challenge.AddChallengeState(
                level % 2 == 0 ? ChallengeState.Completed : ChallengeState.Unlocked
            );
        }
    }
}
