using Tormel.Engine.Storage;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Wallet;
using Tormel.Game.Features.Progression.MysteryBox;
using Tormel.Game.Features.Progression.Puzzles;
using Tormel.Game.Features.Skins.Collection;
using Tormel.Game.Features.Skins.Progress;
using Xunit;

namespace Tormel.Tests.Progression;

public sealed class PuzzleTests
{
    static int Pieces =>
        PuzzleService.Puzzles.Sum(static puzzle => puzzle.puzzleState.Value.Length);

    static int Hidden => PlayedGame.World.GetGroup(GameMatcher.TormelPuzzlePiece).Count;

    /// <summary>All puzzles finished but for some pieces of the first.</summary>
    static void SaveAllBut(MemoryStore store, int missing)
    {
        for (var pack = 1; pack <= 2; pack++)
        for (var puzzle = 0; puzzle < 3; puzzle++)
        {
            var count = pack == 1 && puzzle == 0 ? 9 - missing : 9;
            store.SetString(
                $"Tormel.Puzzle.Pack{pack}.Puzzle{puzzle}.State",
                $"[{string.Join(',', Enumerable.Range(0, count))}]"
            );
        }
    }

    [Theory]
    [InlineData(26, 0)]
    [InlineData(27, 1)]
    [InlineData(32, 1)]
    [InlineData(33, 0)]
    public void A_piece_hides_on_every_fifth_level(int level, int pieces)
    {
        using var played = SmallLevel.At(level);
        Assert.Equal(pieces, Hidden);
    }

    [Fact]
    public void A_piece_that_nobody_pressed_goes_into_its_picture_and_then_the_level_ends()
    {
        using var played = SmallLevel.At(27);
        played.Clear<PuzzlePopup>();
        Assert.False(PlayedGame.World.isLevelComplete);
        Assert.Equal(1, Pieces);
        Assert.True(played.Player.Press("Continue"));
        Assert.True(
            played.Player.WaitFor(static () => ModalService.Instance.HasPopup<SkinTrackPopup>())
        );
        played.Restart();
        Assert.True(played.Player.WaitForLevel());
        Assert.Equal(1, Pieces);
        Assert.Empty(played.Errors);
    }

    [Fact]
    public void The_ninth_piece_pays_once_and_the_last_puzzle_of_a_pack_brings_its_skin()
    {
        using var played = SmallLevel.At(27, static store => SaveAllBut(store, 1));
        played.Clear<PuzzlePopup>();
        Assert.True(played.Player.Press("Continue", 8));
        Assert.True(
            played.Player.WaitFor(static () => ModalService.Instance.HasPopup<PuzzlePackPopup>())
        );
        Assert.Equal(100, CurrencyService.GetGoldCurrencyBalance());
        Assert.Contains("Petals", SkinService.GetUnlockedSkinsSave());
        Assert.True(played.Player.Press("Continue"));
        Assert.True(
            played.Player.WaitFor(static () => ModalService.Instance.HasPopup<SkinTrackPopup>())
        );
        played.Crash();
        Assert.True(played.Player.WaitForLevel());
        Assert.Equal((54, 100), (Pieces, CurrencyService.GetGoldCurrencyBalance()));
        Assert.Null(PuzzleService.Draw());
    }

    /// <summary>Also when the game was closed before the player had eyes for it.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_pack_that_a_box_finishes_is_celebrated_once(bool isClosedBefore)
    {
        using var played = SmallLevel.At(30, static store => SaveAllBut(store, 1));
        MysteryBoxService.HandOver(new("test", LevelUpRewardType.Puzzle, 30), default);
        if (isClosedBefore)
        {
            played.Step();
            played.Crash();
            Assert.True(played.Player.WaitForLevel());
        }
        Assert.True(
            played.Player.WaitFor(static () => ModalService.Instance.HasPopup<PuzzlePackPopup>())
        );
        Assert.NotNull(played.Player.FindText("Petals"));
        Assert.True(played.Player.Press("Continue"));
        played.Restart();
        Assert.True(played.Player.WaitForLevel());
        played.Player.Wait(3);
        Assert.False(ModalService.Instance.HasPopup<PuzzlePackPopup>());
        Assert.Empty(played.Errors);
    }

    [Theory]
    [InlineData(0, 52, 1)] // The last block isn't saved yet either: all comes again.
    [InlineData(6, 53, 0)]
    public void A_power_cut_over_the_picture_neither_takes_nor_doubles_the_piece(
        double seconds,
        int pieces,
        int hidden
    )
    {
        using var played = SmallLevel.At(27, static store => SaveAllBut(store, 2));
        played.Clear<PuzzlePopup>();
        played.Player.Wait(seconds);
        played.Crash();
        Assert.True(played.Player.WaitForLevel());
        Assert.Equal((pieces, hidden), (Pieces, Hidden));
    }

    [Fact]
    public void Boxes_give_pieces_until_there_are_none_left()
    {
        using var played = SmallLevel.At(30, static store => SaveAllBut(store, 2));
        for (var i = 0; i < 2; i++)
            Assert.Equal(
                LevelUpRewardType.Puzzle,
                MysteryBoxService.HandOver(new("test", LevelUpRewardType.Puzzle, 30), default)!.Type
            );
        Assert.Equal(
            LevelUpRewardType.Coin,
            MysteryBoxService.HandOver(new("test", LevelUpRewardType.Puzzle, 30), default)!.Type
        );
        Assert.Equal(130, CurrencyService.GetGoldCurrencyBalance());
    }
}
