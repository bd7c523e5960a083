using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Features.Progression.DailyRewards;
using Tormel.Game.Features.Tutorials.Overlays;
using Xunit;

namespace Tormel.Tests.Scenes.Meetings;

/// <summary>
/// Each day a sample of all meetings, with the slow tests every one: a test for each thing that comes first, so that they
/// run side by side.
/// </summary>
public sealed class MeetingTests
{
    public static TheoryData<string> InLevel => Names(Meeting.All.Select(static one => one.First));
    public static TheoryData<string> Paying =>
        Names(Meeting.Closed.Select(static one => one.First));
    public static TheoryData<string> Kinds => Names(Detour.All.Select(static one => one.Kind));
    public static TheoryData<string> InBuilder => Names(Visit.All.Select(static one => one.First));

    [Fact]
    public void Whoever_has_just_learned_a_tool_is_given_the_gift_of_the_day_with_the_next_level()
    {
        var store = PlayedGame.At(6);
        Happening.Named("daily reward").Prepare!(store);
        using var played = new PlayedGame(store, startsAt: Meeting.Start);
        var player = played.Player;
        Assert.True(
            player.WaitFor(static () => OverlayTutorialService.HasActiveOverlayTutorial, 20)
        );
        Assert.True(player.WaitForLevel());
        played.ClearUntil(1);
        player.Wait(1);
        Assert.False(ModalService.Instance.HasAnyModalUi);
        played.ClearUntil(0);
        Assert.True(player.WaitFor(IsGiven, 20));

        bool IsGiven()
        {
            if (ModalService.Instance.HasPopup<DailyRewardsPopup>())
                return true;
            player.GoOn();
            return false;
        }
    }

    /// <summary>Each of these has once gone wrong.</summary>
    [Theory]
    [InlineData("daily reward", "lesson", 0)]
    [InlineData("daily reward", "invitation", 0)]
    [InlineData("daily reward", "island", 0)]
    [InlineData("lesson", "endless", 0)]
    [InlineData("lesson", "challenge", 0)]
    [InlineData("league", "builder", 0)]
    [InlineData("rule", "builder", 0)]
    [InlineData("invitation", "builder", 0)]
    [InlineData("new day", "builder", 1)]
    [InlineData("new day", "endless", 1)]
    [InlineData("paint", "last block", 0)]
    [InlineData("door", "builder", 30)]
    [InlineData("last block", "builder", 30)]
    [InlineData("drill", "last move", 1)]
    [InlineData("missiles", "last move", 1)]
    public void No_thing_takes_the_turn_of_another(string first, string second, int gap) =>
        Assert.Equal("", Meeting.Play((Happening.Named(first), Happening.Named(second), gap)));

    /// <summary>A level with turning blocks, which can't be won without them.</summary>
    [Theory]
    [InlineData("race", "won")]
    [InlineData("memory", "won")]
    [InlineData("daily", "left")]
    [InlineData("colours", "helped")]
    public void A_mode_leaves_the_rules_of_the_waiting_level_alone(string kind, string ending) =>
        Assert.Equal(
            "",
            Detour.Play(Detour.All.First(one => one.Kind == kind && one.Ending == ending))
        );

    [Fact]
    public void Things_that_meet_in_a_level_all_have_their_turn() =>
        Play(Meeting.All, Meeting.Play, 41);

    [Theory, Trait("Category", "Slow"), MemberData(nameof(InLevel))]
    public void Any_two_things_that_meet_in_a_level_have_their_turn(string first) =>
        Play(Meeting.All.Where(one => one.First.ToString() == first), Meeting.Play);

    [Fact]
    public void Whoever_closes_the_game_in_between_is_paid_all_the_same() =>
        Play(Meeting.Closed, Meeting.Close, 61);

    [Theory, Trait("Category", "Slow"), MemberData(nameof(Paying))]
    public void Whoever_closes_the_game_at_any_moment_is_paid_all_the_same(string first) =>
        Play(Meeting.Closed.Where(one => one.First.ToString() == first), Meeting.Close);

    [Fact]
    public void A_mode_changes_nothing_on_the_main_track() => Play(Detour.All, Detour.Play, 101);

    [Theory, Trait("Category", "Slow"), MemberData(nameof(Kinds))]
    public void No_mode_changes_anything_on_the_main_track_however_it_ends(string kind) =>
        Play(Detour.All.Where(one => one.Kind == kind), Detour.Play);

    [Fact]
    public void Things_that_meet_in_the_builder_all_have_their_turn() =>
        Play(Visit.All, Visit.Play, 29);

    [Theory, Trait("Category", "Slow"), MemberData(nameof(InBuilder))]
    public void Any_two_things_that_meet_in_the_builder_have_their_turn(string first) =>
        Play(Visit.All.Where(one => one.First.ToString() == first), Visit.Play);

    static TheoryData<string> Names(IEnumerable<object> all) =>
        [.. all.Select(static one => one.ToString()!).Distinct()];

    /// <param name="every">Every so many of them.</param>
    static void Play<T>(IEnumerable<T> meetings, Func<T, string> play, int every = 1)
    {
        var faults = string.Join(
            "\n",
            meetings
                .Where((_, i) => i % every == 0)
                .Select(one => (one, Fault: play(one)))
                .Where(static one => one.Fault.Length > 0)
        );
        Assert.True(faults.Length == 0, faults);
    }
}
