using Tormel.Engine.Input;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Blocks.Levels;
using Tormel.Game.Blocks.Levels.Flow;
using Tormel.Game.Features.MainTrack.Categories;
using Xunit;

namespace Tormel.Tests.Levels;

/// <summary>The screen on which a player chooses a level.</summary>
public sealed class LevelChoiceTests
{
    static GameContext World => PlayedGame.World;

    static string Label => World.currentLevelUiView.Value.Text;

    [Fact]
    public void A_player_goes_back_to_an_old_level_and_loses_nothing()
    {
        using var played = new PlayedGame(PlayedGame.At(33));
        Assert.True(played.Player.WaitForLevel());
        Assert.True(played.Player.Press("Levels"));
        Assert.True(played.Player.Press("Levels 21 – 30"));
        Assert.True(played.Player.Press("25"));
        Assert.True(played.Player.WaitForLevel());
        Assert.False(ModalService.Instance.HasAnyModalUi);
        Assert.Equal((24, 24), (LevelService.CompletedLevels, LevelService.CurrentLevel));
        Assert.Equal("Level 25", Label);
        Assert.True(Unlocks.Reached(34));
        Assert.False(Unlocks.Reached(35));
        played.Restart();
        Assert.True(played.Player.WaitForLevel());
        Assert.Equal(24, LevelService.CompletedLevels);
        Assert.True(Unlocks.Reached(34));
    }

    [Fact]
    public void Past_the_last_level_a_player_looks_back_and_returns()
    {
        using var played = new PlayedGame(PlayedGame.At(305));
        Assert.True(played.Player.WaitForLevel());
        Choose("Medium", "Levels 21 – 30", "25");
        WinAndGoOn(24);
        Assert.DoesNotContain(played.Log, IsPaidForTheLevel);
        Choose("Play"); // A surprise level.
        WinAndGoOn(305);
        Assert.Empty(played.Errors);

        // Blocks of gold pay on any level.
        static bool IsPaidForTheLevel(string line) =>
            line.StartsWith("currency_receive ", StringComparison.Ordinal)
            && line.Contains("location=level_end", StringComparison.Ordinal);

        void Choose(params string[] buttons)
        {
            Assert.True(played.Player.Press("Levels"));
            played.Player.Wait(1);
            foreach (var button in buttons)
                Assert.True(played.Player.Press(button), button);
        }

        void WinAndGoOn(int level)
        {
            Assert.True(played.Player.WaitForLevel());
            Assert.Equal((level, $"Level {level + 1}"), (LevelService.CompletedLevels, Label));
            Assert.True(played.Player.ClearLevel());
            Assert.True(played.Player.Press("Continue"));
            Assert.True(played.Player.WaitForLevel());
            Assert.Equal((level + 1, $"Level {level + 2}"), (LevelService.CompletedLevels, Label));
            played.Restart();
            Assert.True(played.Player.WaitForLevel());
            Assert.Equal((level + 1, $"Level {level + 2}"), (LevelService.CompletedLevels, Label));
        }
    }

    [Fact]
    public void Back_leads_from_a_group_to_all_groups_and_then_to_the_game()
    {
        using var played = new PlayedGame(PlayedGame.At(33));
        Assert.True(played.Player.WaitForLevel());
        Assert.True(played.Player.Press("Levels"));
        Assert.True(played.Player.Press("Levels 21 – 30"));
        played.Step(5);
        Assert.NotNull(played.Player.FindButton("25"));
        Back();
        Assert.Null(played.Player.FindButton("25"));
        Assert.NotNull(played.Player.FindButton("Levels 21 – 30"));
        Back();
        Assert.False(ModalService.Instance.HasAnyModalUi);

        void Back()
        {
            played.Game.Host.Keyboard.Press(Key.Escape);
            played.Game.Host.Keyboard.Release(Key.Escape);
            played.Player.Wait(1);
        }
    }

    [Fact]
    public void Groups_open_one_after_the_other()
    {
        using var played = new PlayedGame(PlayedGame.At(43));
        Assert.True(played.Player.WaitForLevel());
        Assert.Equal(
            [(20, 10, 10, true), (30, 10, 10, true), (40, 10, 3, true), (50, 10, 0, false)],
            LevelGroup.Of(1).Take(4).Select(static g => (g.First, g.Count, g.Done, g.IsOpen))
        );
        Assert.Equal(
            (120, 0, true),
            LevelGroup.Of(2).Select(static g => (g.First, g.Done, g.IsOpen)).First()
        );
    }

    [Theory]
    [InlineData("10;50", 10, 50, null)]
    [InlineData("10;50;200", 10, 50, 200)]
    [InlineData(";;10;;50;200;", 10, 50, 200)]
    [InlineData("10;x;200", 20, 120, null)]
    [InlineData("10", 20, 120, null)]
    [InlineData("10;50;50", 20, 120, null)]
    [InlineData("", 20, 120, null)]
    public void Borders_between_categories_are_taken_whole_or_not_at_all(
        string text,
        int medium,
        int hard,
        int? last
    )
    {
        using var played = new PlayedGame(
            remoteValues: $$"""{"Tormel_RemoteLevelCategories":"{{text}}"}"""
        );
        Assert.True(played.Player.WaitForLevel());
        Assert.Equal(
            [medium, hard, last ?? LevelService.LevelCount],
            Enumerable.Range(0, 3).Select(LevelService.GetCategoryEnd)
        );
    }
}
