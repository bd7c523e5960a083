using Xunit;

namespace Tormel.Tests.Scenes.Meetings;

/// <summary>Each day a sample of all meetings, with the slow tests every one.</summary>
public sealed class MeetingTests
{
    [Fact]
    public void Things_that_meet_in_a_level_all_have_their_turn() =>
        Play(Meeting.All, Meeting.Play, 11);

    [Fact, Trait("Category", "Slow")]
    public void Any_two_things_that_meet_in_a_level_have_their_turn() =>
        Play(Meeting.All, Meeting.Play);

    [Fact]
    public void Whoever_closes_the_game_in_between_is_paid_all_the_same() =>
        Play(Meeting.Closed, Meeting.Close, 61);

    [Fact, Trait("Category", "Slow")]
    public void Whoever_closes_the_game_at_any_moment_is_paid_all_the_same() =>
        Play(Meeting.Closed, Meeting.Close);

    [Fact]
    public void A_mode_changes_nothing_on_the_main_track() => Play(Detour.All, Detour.Play, 67);

    [Fact, Trait("Category", "Slow")]
    public void No_mode_changes_anything_on_the_main_track_however_it_ends() =>
        Play(Detour.All, Detour.Play);

    [Fact]
    public void Things_that_meet_in_the_builder_all_have_their_turn() =>
        Play(Visit.All, Visit.Play, 23);

    [Fact, Trait("Category", "Slow")]
    public void Any_two_things_that_meet_in_the_builder_have_their_turn() =>
        Play(Visit.All, Visit.Play);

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
