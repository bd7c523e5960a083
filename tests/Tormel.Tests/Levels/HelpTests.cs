using Tormel.Engine.Scene;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Ui.Views;
using Tormel.Game.Base.Wallet;
using Tormel.Game.Blocks.Levels.Flow;
using Tormel.Game.Blocks.Looks;
using Tormel.Game.Blocks.Roles;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Blocks.Taps;
using Tormel.Game.Features.MainTrack.Ending;
using Tormel.Game.Features.Modes.Endless;
using Tormel.Game.Features.SpecialBlocks.GoldenBlocks;
using Tormel.Game.Features.Tutorials.FirstLevels;
using Tormel.Scenes;
using Xunit;

namespace Tormel.Tests.Levels;

/// <summary>The hint and the skip for whoever plays a level again.</summary>
public sealed class HelpTests
{
    static GameContext World => PlayedGame.World;

    static PlayedGame PlayAgain(int level)
    {
        var played = new PlayedGame(PlayedGame.At(level));
        Assert.True(played.Player.WaitForLevel());
        Assert.Null(played.Player.FindButton("Hint"));
        World.Open<RestartPopup>();
        Assert.True(played.Player.Press("Try again"));
        Assert.True(played.Player.WaitForLevel());
        played.Player.Wait(0.6);
        return played;
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void Help_comes_with_the_second_attempt_but_not_on_the_first_level(int level, bool comes)
    {
        using var played = PlayAgain(level);
        Assert.Equal(comes, played.Player.FindButton("Hint") != null);
        Assert.Equal(comes, played.Player.FindButton("Skip") != null);
        // Nobody is surprised by the break.
        Assert.Equal(comes, played.Player.FindBiggestButton(Player.OffersBreak) != null);
    }

    [Fact]
    public void A_hint_goes_on_in_the_level_and_stays_until_it_is_won()
    {
        using var played = PlayAgain(12);
        played.ClearUntil(PlayedGame.Left - 3);
        played.Player.Wait(1.1);
        var left = PlayedGame.Left;

        Assert.True(played.Player.Press("Hint"));
        Assert.True(played.Player.WaitFor(static () => World.hasLevelHint));
        Assert.Equal("hint", World.levelEndResult.Value);
        played.Step(2);
        Assert.True(played.Player.WaitForLevel());
        Assert.Equal(left, PlayedGame.Left);
        played.Step(2);
        played.Player.Wait(1);
        var marked = Marked();
        Assert.True(BlockService.CanLeave(marked) && BlockSight.PointOn(marked) != null);
        Assert.False(played.Player.Press("Hint", 0) && ModalService.Instance.HasAnyModalUi);

        played.Restart();
        Assert.True(played.Player.WaitForLevel());
        Assert.Equal(12, World.levelHint.Value);
        played.ClearUntil(0);
        Assert.True(played.Player.Press("Continue"));
        Assert.True(played.Player.WaitForLevel());
        Assert.False(World.hasLevelHint);
        played.Restart();
        Assert.True(played.Player.WaitForLevel());
        Assert.False(World.hasLevelHint);
        Assert.Empty(played.Errors);
    }

    /// <summary>The one block that shines while all others are darker than usual.</summary>
    static GameEntity Marked()
    {
        return World.GetGroup(BlockService.BlockMatcher).MaxBy(block => Brightness(block))!;

        static float Brightness(GameEntity block)
        {
            var parts = new List<ModelRenderer>();
            ((BlockView)block.view.Value).Node.CollectInChildren(parts);
            Assert.NotEqual(0, parts[0].Light);
            return parts[0].Light;
        }
    }

    [Fact]
    public void A_skipped_level_is_won_whatever_holds_its_end_back()
    {
        using var played = PlayAgain(12);
        World.CreateEntity().isLevelCompleteBlocker = true;
        Assert.True(played.Player.Press("Skip"));
        Assert.True(played.Player.WaitFor(static () => World.isLevelComplete));
        played.Step(2);
        Assert.Equal("skip", World.levelEndResult.Value);
        Assert.True(
            played.Player.WaitFor(() => played.Player.FindText("On to the next one") != null)
        );
        Assert.DoesNotContain(World.GetGroup(GameMatcher.View), static one =>
            one.view.Value is WinEffects
        );
        Assert.True(played.Player.Press("Continue", 10));
        Assert.True(played.Player.WaitForLevel());
        Assert.Equal(13, LevelService.CompletedLevels);
        Assert.True(LevelService.IsLevelComplete(12));
        Assert.Equal(0, CurrencyService.GetGoldCurrencyBalance());
    }

    [Fact]
    public void Help_that_comes_when_the_level_is_over_takes_no_win_away()
    {
        using var played = PlayAgain(12);
        Assert.True(played.Player.Press("Hint"));
        played.ClearUntil(0);
        Assert.True(played.Player.Press("Continue", 15));
        Assert.True(played.Player.WaitForLevel());
        Assert.Equal(13, LevelService.CompletedLevels);
        Assert.False(World.hasLevelHint);
    }

    [Fact]
    public void A_hint_shows_the_golden_block_when_no_other_can_leave()
    {
        using var played = PlayAgain(10);
        Assert.True(played.Player.Press("Hint"));
        Assert.True(played.Player.WaitFor(static () => World.hasLevelHint));
        played.Step(2);
        Assert.True(played.Player.WaitForLevel());
        GoldenBlockService.SpawnGoldenBlock();
        played.Player.Wait(1);
        Assert.False(Marked().isGoldenBlock);

        foreach (var block in BlockService.BlockGroup.GetEntities())
            if (!block.isGoldenBlock)
                block.moveBlockers.Add(this);
        played.Player.Wait(1);
        Assert.True(Marked().isGoldenBlock);
        Assert.False(IsHandSeen);
    }

    /// <summary>The hand that shows how to turn the pile makes way for whatever opens.</summary>
    [Fact]
    public void The_hand_of_a_hint_isnt_seen_behind_a_popup()
    {
        using var played = PlayAgain(12);
        Assert.True(played.Player.Press("Hint"));
        Assert.True(played.Player.WaitFor(static () => World.hasLevelHint));
        played.Step(2);
        Assert.True(played.Player.WaitForLevel());
        foreach (var block in BlockService.BlockGroup.GetEntities())
            if (BlockSight.PointOn(block) != null)
                block.moveBlockers.Add(this);
        played.Player.Wait(1);
        Assert.True(IsHandSeen);
        World.Open<RestartPopup>();
        played.Player.Wait(1);
        Assert.False(IsHandSeen);
    }

    static bool IsHandSeen =>
        World
            .GetGroup(GameMatcher.View)
            .Any(static one => one is { isDestroyed: false, view.Value: TutorialMoveView });

    [Fact]
    public void Buttons_that_fade_out_give_no_help_in_the_mode_that_begins()
    {
        using var played = PlayAgain(40);
        var skip = played.Player.FindButton("Skip")!.Value;
        EndlessService.StartEndlessMode();
        played.Step(6);
        played.Player.Tap(skip);
        played.Player.Wait(5);
        Assert.False(World.isLevelComplete);
        Assert.False(played.Player.IsInBreak);
    }
}
