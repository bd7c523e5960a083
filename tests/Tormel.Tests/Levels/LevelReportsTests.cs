using Tormel.Game.Base.Analytics;
using Tormel.Game.Base.Wallet;
using Tormel.Game.Blocks.Levels.Building;
using Tormel.Game.Blocks.Levels.Flow;
using Tormel.Game.Blocks.Levels.Records;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.MainTrack.Reports;
using Tormel.Game.Features.Modes.Framework;
using Tormel.Scenes.Modes;
using Xunit;

namespace Tormel.Tests.Levels;

/// <summary>What the event log hears of levels.</summary>
public sealed class LevelReportsTests
{
    const string Start =
        "level_id level reused level_start_ts previous_result progression location has_gift_box "
        + "unlock_type level_difficulty block_amount main_track_moves saved_characters";
    const string End =
        "level level_id level reused duration hint progression level_start_ts result "
        + "meta_data1 meta_data2 meta_data3";

    /// <summary>Without the two that each event has.</summary>
    static string FieldsOfLast(string name) =>
        string.Join(' ', Last(name).Parameters.Select(static p => p.ParameterName).SkipLast(2));

    static TrackedEvent Last(string name) => EventLog.Instance.Events.Last(e => e.Name == name);

    [Theory]
    [InlineData(20, "")]
    [InlineData(21, " move_goal")]
    public void The_main_track_tells_its_starts_and_wins(int completed, string goal)
    {
        using var played = new PlayedGame(PlayedGame.At(completed));
        Assert.True(played.Player.WaitForLevel());
        Assert.Equal($"{Start}{goal} block_blocker lives skin_pit", FieldsOfLast("level_start"));
        Assert.Equal("app_start", Last("level_start")["previous_result"]);

        Assert.True(played.Player.ClearLevel());
        Assert.True(played.Player.WaitFor(static () => PlayedGame.World.isLevelComplete));
        played.Step(2);
        Assert.Equal(
            $"{End} ranks_complete nr_power_used move_goal moves_used extra_moves_request "
                + "lives skin_pit block_blocker",
            FieldsOfLast("level_end")
        );
        Assert.Equal("complete", Last("level_end")["result"]);
    }

    [Fact]
    public void Other_levels_tell_nothing_of_blocks_in_the_way()
    {
        using var played = new PlayedGame(PlayedGame.At(30));
        Assert.True(played.Player.WaitForLevel());
        LevelService.Begin("Alone", 0, static _ =>
            BlockFactory.CreateLevel(Contexts.sharedInstance, [new(default, BlockType.Fwd1X1)])
        );
        Tracking.Instance.TrackLevelEndIncludingSkinIds(1, 1, false, new LevelMetaData(), "exit");
        Assert.Equal($"{End} skin_pit", FieldsOfLast("level_end"));
    }

    /// <summary>Else nobody could see which of them is too hard.</summary>
    [Theory]
    [InlineData("LetterBlocks")]
    [InlineData("MatchBlocks")]
    public void A_mode_with_levels_of_its_own_tells_them(string mode)
    {
        var store = PlayedGame.At(200);
        var player = ModePlayer.All.Single(player => player.ModeId == mode);
        player.Learn(store);
        using var played = new PlayedGame(store);
        ModePlayer.WaitForLevel(played.Player);
        player.Begin(played.Player, 4);
        GameModeManagementService.EndMode(GameModeEndType.Quit, loadMainTrack: false);
        foreach (var name in (string[])["level_start", "level_end"])
            Assert.Equal("5", $"{Last(name)["level_id"]}");
    }

    [Theory]
    [InlineData(15, " extra_reward_source=rank initial_amount=15")]
    [InlineData(0, "")]
    public void Multiplied_coins_tell_what_they_were(int before, string told)
    {
        using var played = new PlayedGame();
        Assert.True(played.Player.WaitForLevel());
        Tracking.Instance.TrackCurrencyReceivedFdx("test", 45, 60, "", (before, "rank"));
        Assert.Contains($"currency_type=SoftCurrency{told}", $"{Last("currency_receive")}");
    }
}
