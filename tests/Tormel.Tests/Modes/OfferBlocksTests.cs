using Tormel.Engine.Storage;
using Tormel.Game.Base.Ui.Views;
using Tormel.Game.Blocks.Interface;
using Tormel.Game.Blocks.Levels.Flow;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.MainTrack.Ending;
using Tormel.Game.Features.Modes.Framework;
using Tormel.Game.Features.SpecialBlocks.PowerUps;
using Tormel.Scenes.Modes;
using Xunit;

namespace Tormel.Tests.Modes;

/// <summary>Blocks of the main track that are doors to modes, and levels that begin with an offer.</summary>
public sealed class OfferBlocksTests : IDisposable
{
    /// <summary>Every tenth cleared block, and none stays for long.</summary>
    const string Often =
        """{"GameModeBlocks_BlockCountToMoveToSpawn": "10", "GameModeBlocks_DurationToDestroyBlock": "5"}""";

    readonly PlayedGame played = new(PlayedGame.At(200), Often);

    public OfferBlocksTests() => ModePlayer.WaitForLevel(played.Player);

    static GameEntity[] Doors =>
        [.. BlockService.BlockGroup.Where(static block => block.isGameModeBlock)];

    static int Offers => PlayedGame.World.GetGroup(GameMatcher.GameModeOfferPopup).Count;

    GameEntity FindDoor(out int cleared)
    {
        for (cleared = 0; Doors.Length == 0; cleared++)
        {
            Assert.True(cleared < 10);
            played.ClearUntil(PlayedGame.Left - 1);
            played.Step(5);
        }
        return Assert.Single(Doors);
    }

    GameEntity Open()
    {
        var door = FindDoor(out _);
        door.isClickedBlock = true;
        played.Step(2);
        door.isClickedBlock = true;
        Assert.True(played.Player.WaitFor(static () => Offers > 0));
        played.Player.Wait(1.5);
        Assert.Equal(1, Offers);
        return door;
    }

    [Fact]
    public void A_door_comes_with_each_tenth_block_and_not_again_after_a_new_start()
    {
        FindDoor(out var cleared);
        Assert.Equal(10, cleared);
        played.Restart();
        ModePlayer.WaitForLevel(played.Player);
        played.Step(30);
        Assert.Empty(Doors);
        FindDoor(out cleared);
        Assert.Equal(10, cleared);
        Assert.Empty(played.Errors);
    }

    [Fact]
    public void Who_holds_a_tool_opens_no_door()
    {
        var door = FindDoor(out _);
        PowerupService.Take(PowerupType.BombV2);
        door.isClickedBlock = true;
        played.Player.Wait(2);
        Assert.Equal(0, Offers);
    }

    [Fact]
    public void Who_refuses_loses_only_the_door_and_is_offered_another_mode_next()
    {
        var door = Open();
        var first = Offered;
        // It has no other way in, so it mustn't wait until somebody opens five doors in a row.
        Assert.Equal("MatchBlocks", first);
        Assert.True(played.Player.Press("Not now"));
        Assert.True(played.Player.WaitFor(() => door.isMovedOut || !door.isEnabled));
        Assert.True(Contexts.sharedInstance.game.levelType.Value == "Normal");
        FindDoor(out var cleared);
        Assert.Equal(10, cleared);
        Open();
        Assert.NotEqual(first, Offered);
        Assert.Empty(played.Errors);
    }

    static string Offered =>
        PlayedGame
            .World.GetGroup(GameMatcher.GameModeOfferPopup)
            .Single()
            .gameModeOfferPopup.GameModeConfig.ModeId;

    [Fact]
    public void Who_accepts_plays_that_mode()
    {
        Open();
        var mode = Offered;
        Assert.True(played.Player.Press("Play"));
        Assert.True(played.Player.WaitFor(() => GameModeManagementService.IsActive(mode)));
        Assert.Empty(played.Errors);
    }

    [Fact]
    public void A_door_that_nobody_opens_goes_by_itself()
    {
        var door = FindDoor(out _);
        played.Player.WaitForLevel();
        played.Player.Wait(6);
        Assert.Empty(Doors);
        Assert.False(door.isEnabled && !door.isMovedOut);
        Assert.Empty(played.Errors);
    }

    public void Dispose() => played.Dispose();

    [Fact]
    public void Whoever_plays_an_old_level_again_is_invited_to_its_mode_only_once()
    {
        // All modes were offered on later levels since.
        foreach (
            var mode in new[]
            {
                "PAIR_MODE_LAST_PLAYED",
                "CONTAGIOUS_MODE_LAST_PLAYED",
                "PVP_MODE_LAST_OFFERED",
            }
        )
            new Saved<int>($"{mode}_AT_LEVEL_KEY", 0).Value = 182;
        LevelService.StartLevel(152);
        Assert.True(played.Player.WaitFor(static () => Offers > 0));
        Assert.True(played.Player.Press("Not now"));
        played.Player.WaitForQuietLevel();
        PlayedGame.World.Open<RestartPopup>();
        Assert.True(played.Player.Press("Try again"));
        Assert.False(played.Player.WaitFor(static () => Offers > 0, 6));
    }
}
