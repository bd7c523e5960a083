/*
 * Plays a mode built from level, interface, skin, income and completion modules in a running game
 * session, and checks what starting, restarting, switching, quitting, winning and reopening leave
 * behind. The constructor opens the session, waits for its main-track level and then initialises a
 * listening mode whose hooks write to a list. The session tests start a mode through the
 * management service, wait for its level, act, and compare the shared contexts with values taken
 * beforehand. The shuffle test works on a module config alone, as it calls the index conversion
 * directly.
 */
using Tormel.Engine.Maths;
using Tormel.Engine.Storage;
using Tormel.Game.Base.Wallet;
using Tormel.Game.Blocks.Levels.Flow;
using Tormel.Game.Blocks.Levels.Layouts;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Blocks.Skins;
using Tormel.Game.Features.Modes.Framework;
using Tormel.Game.Features.Modes.Framework.Levels;
using Tormel.Game.Features.Skins.Saving;
using Xunit;

namespace Tormel.Tests.Modes;

/// <summary>What every mode gets from the framework, with a mode made of all its parts.</summary>
public sealed class GameModeTests : IDisposable
{
    const int Moves = 500;

    readonly MemoryStore store = PlayedGame.At(40);
    readonly PlayedGame played;
    readonly Heard heard;

    public GameModeTests()
    {
        played = new(store);
        // The main-track level comes up first, and the listener is initialised before a test can
        // start a mode, so its list also holds that first start.
        WaitForLevel();
        heard = new Heard();
        heard.Initialize();
    }

    static GameContext World => PlayedGame.World;
    static GameModeContext Mode => Contexts.sharedInstance.gameMode;

    static string Skin => World.GetEntityWithSkinSelected(SkinType.Blocks)!.skinSelected.Id;

    /// <summary>The level that was just asked for.</summary>
    void WaitForLevel()
    {
        // Gives the request a few frames to be taken up. Without them the level that is still
        // standing could satisfy the wait below.
        played.Step(3);
        Assert.True(played.Player.WaitForLevel());
        played.Step(20);
    }

    [Fact]
    public void A_level_of_the_main_track_ends_the_mode()
    {
        GameModeManagementService.StartMode(Config("Test"));
        WaitForLevel();
        LevelService.StartCurrentLevel();
        WaitForLevel();
        Assert.True(LevelService.IsMainTrack);
        Assert.False(Mode.hasActiveMode);
        Assert.NotEqual("forced by Test", Skin);
    }

    /// <summary>
    /// The id is also part of the forced skin's name, so a test can tell from the selected skin
    /// which mode has set it.
    /// </summary>
    static GameModeConfig Config(string id, bool forcesSkin = true) =>
        new()
        {
            ModeId = id,
            ModeName = "Tormel.PairMode.ModeName",
            Modules =
            [
                new(
                    "Level",
                    new LevelModuleConfig
                    {
                        LevelSet = new(
                            "Test",
                            "Levels/TormelLevel_1\nLevels/TormelLevel_2\nLevels/TormelLevel_3"
                        ),
                        SaveLevelState = true,
                        UseMoveCount = true,
                    }
                ),
                new("Game Mode Ui", new DefaultGameModeUiConfig()),
                new(
                    "Force Visuals",
                    new ForceSkinModuleConfig
                    {
                        ForceSkin = forcesSkin,
                        SkinsToForce = [new(SkinType.Blocks, "forced by " + id)],
                        ForceBackground = true,
                        BackgroundColor = Color.Black,
                    }
                ),
                new("Income", new IncomeConfig(50)),
                new("Level Complete Popup", new LevelCompletePopupConfig()),
            ],
        };

    [Fact]
    public void A_mode_gives_everything_back_in_every_way_out()
    {
        // Taken on the main track, before any mode runs, as the values that must come back at the
        // end.
        var own = Skin;
        var left = PlayedGame.Left;
        GameModeManagementService.StartMode(Config("Test"));
        WaitForLevel();
        Assert.Equal(("Mode", "forced by Test"), (World.levelType.Value, Skin));
        Assert.NotEqual(left, PlayedGame.Left);
        GameModeManagementService.RestartGameMode();
        played.Step(30);
        // The restart must not leave a second set of mode buttons beside the first.
        Assert.Equal(1, World.GetGroup(GameMatcher.GameModeOperationsUi).Count);

        // Starts a second mode while the first still runs, with no call to end it in between.
        GameModeManagementService.StartMode(Config("Other"));
        played.Step(30);
        Assert.Equal("forced by Other", Skin);
        GameModeManagementService.EndMode(GameModeEndType.Quit, loadMainTrack: true);
        WaitForLevel();

        // Checks the saved selection as well as the live one, so a forced skin can't outlast the
        // mode in the save.
        Assert.Equal((own, own), (Skin, SkinSaves.Selected[SkinType.Blocks]));
        Assert.Equal(("Normal", left), (World.levelType.Value, PlayedGame.Left));
        Assert.False(World.hasCameraBackgroundColorOverwrite);
        Assert.False(Mode.hasActiveMode);
        Assert.Empty(World.gameUiBlockers.Value);
        // The start gives "mode" and "level", the restart only another "level", and the switch to
        // the other mode "ForceQuit". The later Quit is absent because the listener belongs to
        // "Test" and that mode is over by then.
        Assert.Equal(["mode", "level", "level", "ForceQuit"], heard.Calls);
        Assert.Empty(played.Errors);
    }

    [Fact]
    public void A_level_goes_on_where_it_was_left_and_the_next_follows_a_win()
    {
        GameModeManagementService.StartMode(Config("Test", forcesSkin: false));
        WaitForLevel();
        var all = PlayedGame.Left;
        Assert.Equal(Moves, Mode.gameModeRemainingMoves.Value);
        // Two blocks leave, which costs two moves. After quitting and starting again, both counts
        // must stand two lower, the moves at 500 - 2 = 498, while a restart brings back the full
        // level and all 500.
        played.ClearUntil(all - 2);
        played.Step(2);
        GameModeManagementService.EndMode(GameModeEndType.Quit, loadMainTrack: true);
        WaitForLevel();

        GameModeManagementService.StartMode(Config("Test", forcesSkin: false));
        WaitForLevel();
        Assert.Equal((all - 2, Moves - 2), (PlayedGame.Left, Mode.gameModeRemainingMoves.Value));
        GameModeManagementService.RestartGameMode();
        WaitForLevel();
        Assert.Equal((all, Moves), (PlayedGame.Left, Mode.gameModeRemainingMoves.Value));

        var coins = CurrencyService.GetGoldCurrencyBalance();
        Mode.CreateEntity().AddIncreaseGameModeIncome(7);
        Assert.True(played.Player.ClearLevel());
        Assert.True(played.Player.Press("Collect", 15));
        WaitForLevel();
        // The win pays the 50 of the income module plus the 7 added during the level.
        Assert.Equal(57, CurrencyService.GetGoldCurrencyBalance() - coins);
        // Levels count from zero, so 1 is the second entry of the set.
        Assert.Equal(1, LevelGameModeModuleService.CurrentLevel);
        Assert.Equal(GameModeManagementService.LevelType, World.levelType.Value);
        Assert.Contains("won", heard.Calls);

        // The game is closed here with the mode still active, and must come up on the main track
        // all the same.
        played.Restart();
        WaitForLevel();
        Assert.Equal("Normal", World.levelType.Value);
        Assert.Empty(played.Errors);
    }

    [Fact]
    public void After_the_last_level_the_later_ones_return_shuffled_within_their_groups()
    {
        // Ten levels, 0 to 9. The six from level 4 on form two groups of three: 4 to 6 and 7 to 9.
        var module = new LevelModuleConfig
        {
            LevelSet = new ListedLevelSet("Ten", string.Join('\n', Enumerable.Range(0, 10))),
            ShuffleLevelsFromLevel = 4,
            ShuffleGroups = 2,
        };
        int[] Play(int from, int count) =>
            [
                .. Enumerable
                    .Range(from, count)
                    .Select(level => LevelGameModeModuleService.ConvertLevelIndex(module, level)),
            ];

        // The first pass keeps the listed order. After it, indices 10 to 12 draw from the first
        // group, 13 to 15 from the second, and 16 to 18 from the first again. The results are
        // sorted because the order inside a group is shuffled.
        Assert.Equal(Enumerable.Range(0, 10), Play(0, 10));
        Assert.Equal([4, 5, 6], Play(10, 3).Order());
        Assert.Equal([7, 8, 9], Play(13, 3).Order());
        Assert.Equal([4, 5, 6], Play(16, 3).Order());
        // The same index must give the same level at every call, or a level could change between
        // two looks at it.
        Assert.Equal(Play(10, 20), Play(10, 20));
    }

    public void Dispose() => played.Dispose();

    sealed class Heard() : GameMode(Contexts.sharedInstance, "Test")
    {
        public List<string> Calls { get; } = [];

        protected override void OnModeStart() => Calls.Add("mode");

        protected override void OnLevelStart()
        {
            // The blocks must already exist when this hook runs, since a mode may base its rules
            // on their number.
            Assert.True(BlockService.BlockGroup.Count > 0);
            Mode.ReplaceGameModeRemainingMoves(Moves);
            Calls.Add("level");
        }

        protected override void OnLevelWon() => Calls.Add("won");

        protected override void OnModeEnd(GameModeEndType how) => Calls.Add($"{how}");
    }
}
