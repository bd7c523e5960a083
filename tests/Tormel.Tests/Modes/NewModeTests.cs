/*
 * Builds a small mode from an entry, a rules class and a fail popup, and plays it to a win and to
 * a loss in a real session. Begin waits for the main track, initialises the rules and then starts
 * the entry, in that order, so the rules are listening when the level starts. The rules hand out
 * moves and raise the income as blocks leave, and the popup gives more moves through the same
 * helper. The tests work out the expected pay and moves themselves and compare.
 */
using Tormel.Game.Base.Scopes;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Ui.Views;
using Tormel.Game.Base.Wallet;
using Tormel.Game.Blocks.Levels.Flow;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.Modes.Framework;
using Tormel.Game.Features.Modes.Framework.Ending;
using Tormel.Scenes.Modes;
using Xunit;

namespace Tormel.Tests.Modes;

/// <summary>All that a further mode takes: its entry, its rules, and a popup for those who lose.</summary>
public sealed class NewModeTests : IDisposable
{
    static readonly GameModeConfig entry = new()
    {
        ModeId = "Stairs",
        Modules =
        [
            new("Level", new LevelModuleConfig { LevelSet = new("Test", "Levels/TormelLevel_3") }),
            new("Game Mode Ui", new DefaultGameModeUiConfig()),
            new("Income", new IncomeConfig(10)),
            new("Level Complete Popup", new LevelCompletePopupConfig()),
        ],
    };

    readonly PlayedGame played = new(PlayedGame.At(40));

    static GameModeContext Mode => Contexts.sharedInstance.gameMode;

    /// <summary>Few taps may go wrong, and whoever works from the top down earns more.</summary>
    sealed class StairsMode(Contexts contexts) : GameMode(contexts, "Stairs"), IAnyMovedOutListener
    {
        /// <summary>
        /// The moves beyond one for each block, so three taps may be wasted before the level can no
        /// longer be cleared.
        /// </summary>
        public const int Spare = 3;

        /// <summary>
        /// Height of the block that left last, against which the next one is measured.
        /// </summary>
        int step;

        public override string FailPopup => ViewAssets.NameOf<StumblePopup>();

        protected override void OnLevelStart()
        {
            // Higher than any block, so the first one out earns in each level.
            step = int.MaxValue;
            GiveMoves(BlockService.BlockGroup.Count + Spare);
            // Listens through the scope of the level, so the subscription is tied to that level
            // and is made anew at each start.
            LevelService.Scope.Listen<IAnyMovedOutListener>(this);
        }

        public void OnAnyMovedOut(GameEntity block)
        {
            var height = HeightOf(block);
            // A block at the same height earns too. Heights 5, 5, 3, 4, 2 earn four: the 4 lies
            // above the 3 and gives nothing, but becomes the new mark, so the 2 earns again.
            if (height <= step)
                Mode.ReplaceTotalGameModeIncome(Mode.totalGameModeIncome.Value + 1);
            step = height;
        }

        public static int HeightOf(GameEntity block) => (int)block.orientation.Position.Y;

        public static void GiveMoves(int count) => Mode.ReplaceGameModeRemainingMoves(count);
    }

    sealed class StumblePopup : ModeFailPopup
    {
        protected override void Build() =>
            Fail("Stumbled", "No step is left.", "Get up", "stumble", () =>
                StairsMode.GiveMoves(5)
            );
    }

    void Begin()
    {
        ModePlayer.WaitForLevel(played.Player);
        // The line in the list of features.
        new StairsMode(Contexts.sharedInstance).Initialize();
        GameModeManagementService.StartMode(entry);
        ModePlayer.WaitForLevel(played.Player);
    }

    [Fact]
    public void It_is_won_and_pays_what_its_rules_say()
    {
        Begin();
        var coins = CurrencyService.GetGoldCurrencyBalance();
        // Follows the rule of the mode by itself, starting from the 10 that the income module pays
        // for the win.
        var (earned, step) = (10, int.MaxValue);
        while (PlayedGame.Left > 0)
        {
            var block = BlockService.BlockGroup.First(BlockService.CanLeave);
            var height = StairsMode.HeightOf(block);
            earned += height <= step ? 1 : 0;
            step = height;
            block.isClickedBlock = true;
            played.Step(3);
        }
        Assert.True(played.Player.Press("Collect", 15));
        ModePlayer.WaitForLevel(played.Player);
        Assert.Equal(earned, CurrencyService.GetGoldCurrencyBalance() - coins);
        // Collecting leads on to another level of the mode and not back to the main track.
        Assert.True(GameModeManagementService.IsActive("Stairs"));
        Assert.Empty(played.Errors);
    }

    [Fact]
    public void It_is_lost_goes_on_after_a_break_and_leads_back_to_the_main_track()
    {
        Begin();
        // This block can't leave, so each tap costs a move while the pile stays as it is.
        var held = BlockService.BlockGroup.First(static block => !BlockService.CanLeave(block));
        // With 20 blocks that would be 23 taps. The level must still stand before each of them and
        // be lost after the last, neither sooner nor later.
        for (var moves = PlayedGame.Left + StairsMode.Spare; moves > 0; moves--)
        {
            Assert.False(PlayedGame.World.isLevelFailed);
            held.isClickedBlock = true;
            played.Player.Wait(0.5);
        }
        Assert.True(PlayedGame.World.isLevelFailed);
        Assert.True(played.Player.Press("Get up"));
        Assert.True(played.Player.WaitFor(static () => !PlayedGame.World.isLevelFailed, 15));
        // Exactly the five moves of the popup, as none were left over.
        Assert.Equal(5, Mode.gameModeRemainingMoves.Value);
        played.Player.WaitFor(static () => !ModalService.Instance.HasAnyModalUi);
        GameModeManagementService.EndMode(GameModeEndType.Quit, loadMainTrack: true);
        ModePlayer.WaitForLevel(played.Player);
        Assert.True(LevelService.IsMainTrack);
        Assert.Empty(played.Errors);
    }

    public void Dispose() => played.Dispose();
}
