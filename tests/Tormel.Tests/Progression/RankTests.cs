using Tormel.Game.Base.Analytics;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Wallet;
using Tormel.Game.Blocks.Levels.Flow;
using Tormel.Game.Blocks.Skins;
using Tormel.Game.Features.Progression.MysteryBox;
using Tormel.Game.Features.Progression.Rank;
using Tormel.Game.Features.Skins.Collection;
using Xunit;

namespace Tormel.Tests.Progression;

/// <summary>The rank that rises with every block.</summary>
public sealed class RankTests
{
    static GameContext World => PlayedGame.World;

    static int Rank => World.userLevelBar.Value;

    static float Filling => World.currentUserLevelBarProgress.Value;

    static PlayedGame Start(int completed, float filling, int needed)
    {
        var played = new PlayedGame(PlayedGame.At(completed));
        Assert.True(played.Player.WaitForLevel());
        World.ReplaceCurrentUserLevelBarProgress(filling);
        World.ReplaceNormalLevelNumberOfBlocksNeededToLevelUp(needed);
        return played;
    }

    [Fact]
    public void What_is_above_a_full_bar_counts_for_the_next_rank()
    {
        using var played = Start(30, 0.9f, 40);
        foreach (var _ in Enumerable.Range(0, 56))
            World.CreateEntity().isMovedOut = true;
        played.Step(2);
        Assert.Equal((1, 1.3f), (Rank, MathF.Round(Filling, 3)));
        World.CreateEntity().isMovedOut = true;
        played.Step(2);
        Assert.Equal((2, 0.325f), (Rank, MathF.Round(Filling, 3)));
    }

    [Theory]
    [InlineData(0.5f, 10, 40, 0, 0.75f)]
    [InlineData(0.75f, 10, 40, 1, 0)]
    [InlineData(0, 1, 0, 1, 0)] // Nobody has said how many blocks a rank takes.
    [InlineData(0, 1, -5, 1, 0)]
    public void Blocks_fill_the_bar(float filling, int blocks, int needed, int rank, float left)
    {
        using var played = Start(30, filling, needed);
        for (var i = 0; i < blocks; i++)
            World.CreateEntity().isMovedOut = true;
        played.Step();
        Assert.Equal((rank, left), (Rank, Filling));
    }

    [Fact]
    public void Two_ranks_in_quick_turn_bring_a_prize_each()
    {
        using var played = Start(30, 0.9f, 40);
        for (var batch = 0; batch < 2; batch++)
        {
            for (var i = 0; i < 56; i++)
                World.CreateEntity().isMovedOut = true;
            played.Step();
        }
        Assert.Equal(2, Rank);
        foreach (var rank in new[] { 2, 1 })
        {
            played.Player.Wait(1.5);
            Assert.NotNull(played.Player.FindText($"You reached rank {rank}"));
            Assert.Contains(Enumerable.Range(20, 20), coins =>
                played.Player.FindText($"+{coins}") != null
            );
            Assert.True(played.Player.Press("Collect"));
        }
        Assert.True(played.Player.WaitFor(() => !ModalService.Instance.HasAnyModalUi));
        Assert.InRange(CurrencyService.GetGoldCurrencyBalance(), 40, 78);

        Assert.Equal(2, Told("mystery_box location=normal_level_up "));
        Assert.Equal(
            1,
            Told("rank_complete progression=Normal level_type=medium rank=2 level=30 ")
        );

        static int Told(string start) =>
            EventLog.Instance.Events.Count(e => $"{e}".StartsWith(start, StringComparison.Ordinal));
    }

    [Fact]
    public void A_rank_reports_its_moves_over_all_levels()
    {
        using var played = Start(25, 0, 40);
        for (var level = 0; level < 2; level++)
        {
            played.ClearUntil(PlayedGame.Left - 3);
            LevelService.StartNextLevel();
            played.Player.WaitForQuietLevel();
        }
        World.ReplaceCurrentUserLevelBarProgress(0.999f);
        played.ClearUntil(PlayedGame.Left - 1);
        var told = EventLog.Instance.Events.Single(static told => told.Name == "rank_complete");
        Assert.Equal("7", $"{told["rank_moves"]}");
    }

    [Fact]
    public void A_new_rank_opens_its_popup_even_in_standing_time_and_the_level_waits_for_it()
    {
        using var played = Start(5, 0.99f, 40);
        played.ClearUntil(1);
        Assert.Equal(1, Rank);
        World.ReplaceCurrentUserLevelBarProgress(0.99f);
        Assert.True(played.Player.Press("Collect"));
        Assert.True(played.Player.WaitFor(() => !ModalService.Instance.HasAnyModalUi));
        played.Game.Host.Clock.TimeScale = 0;
        PlayedGame.ClickFreeBlock();
        played.Step(3);
        Assert.True(ModalService.Instance.HasPopup<NormalLevelUpPopupView>());
        played.Game.Host.Clock.TimeScale = 1;
        played.Player.Wait(3);
        Assert.False(World.isLevelComplete);
        Assert.Equal(2, Rank);
        Assert.True(played.Player.Press("Collect"));
        Assert.True(played.Player.WaitFor(() => World.isLevelComplete));
        Assert.True(played.Player.Press("Continue"));
    }

    [Fact]
    public void Who_quits_on_a_new_rank_has_its_prize_once()
    {
        for (var steps = 0; steps < 60; steps += 6)
        {
            using var played = Start(5, 0.99f, 40);
            PlayedGame.ClickFreeBlock();
            played.Step(3 + steps);
            played.Restart();
            Assert.True(played.Player.WaitForLevel());
            Assert.Equal(1, Rank);
            Assert.InRange(CurrencyService.GetGoldCurrencyBalance(), 20, 39);
        }
    }

    /// <summary>The second block brings a rank.</summary>
    [Fact]
    public void After_a_power_cut_no_block_counts_twice_and_no_prize_is_won_again()
    {
        for (var steps = 0; steps < 45; steps++)
        {
            using var played = Start(12, 0.96875f, 64);
            var all = PlayedGame.Left;
            played.Step(2);
            for (var step = 0; step < steps; step++)
            {
                if (step % 5 == 0 && !ModalService.Instance.HasAnyModalUi)
                    PlayedGame.ClickFreeBlock();
                played.Step();
            }
            played.Crash();
            Assert.True(played.Player.WaitForBlocks());
            var counted = MathF.Round((Rank + Filling - 0.96875f) * 64);
            Assert.Equal((steps, counted), (steps, all - PlayedGame.Left));
            var coins = CurrencyService.GetGoldCurrencyBalance();
            Assert.InRange(coins, Rank * 20, Rank * 39);
        }
    }

    [Theory]
    [InlineData(8, 40)]
    [InlineData(9, 60)]
    [InlineData(40, 60)]
    public void Later_levels_need_more_blocks(int level, int blocks)
    {
        const string sets =
            """{\"Sets\":[{\"LevelThreshold\":30,\"BlocksNeeded\":60},{\"LevelThreshold\":10,\"BlocksNeeded\":40}]}""";
        Assert.Equal(blocks, BlocksNeededToLevelUpSets.Read(sets)!.For(level));
    }

    [Theory]
    [InlineData("")]
    [InlineData("{")]
    [InlineData("{}")]
    [InlineData("""{"Sets":[]}""")]
    public void Unreadable_sets_count_as_none(string text) =>
        Assert.Null(BlocksNeededToLevelUpSets.Read(text));

    [Fact]
    public void The_bar_is_empty_on_its_first_level_and_only_there()
    {
        using var played = new PlayedGame(PlayedGame.At(1));
        Assert.True(played.Player.WaitForLevel());
        played.ClearUntil(1);
        Assert.Equal(0, Filling);
        foreach (var isFirst in new[] { true, false })
        {
            World.ReplaceCurrentUserLevelBarProgress(0.5f);
            LevelService.StartLevel(2);
            played.Step(3);
            Assert.Equal(isFirst ? 0 : 0.5f, Filling);
        }
    }

    [Theory]
    [InlineData(LevelUpRewardType.Coin, "+100")]
    [InlineData(LevelUpRewardType.Skin, "Wood")]
    [InlineData(LevelUpRewardType.Puzzle, "Puzzle piece")]
    [InlineData(LevelUpRewardType.Bomb, null)]
    public void A_mystery_box_shows_what_was_in_it(LevelUpRewardType type, string? name)
    {
        using var played = new PlayedGame();
        Assert.True(played.Player.WaitForLevel());
        MysteryBoxService.AddSource(LevelUpRewardType.Puzzle, static _ =>
            new(LevelUpRewardType.Puzzle, "puzzle", "Puzzle piece")
        );
        MysteryBoxService.OpenMysteryBox(type, "test", default, showsPopup: true, coins: 100);
        played.Player.Wait(1.5);
        Assert.Equal(name != null, ModalService.Instance.HasAnyModalUi);
        Assert.Equal(name != null, played.Player.FindText(name ?? "") != null);
        Assert.Equal(name == "+100" ? 100 : 0, CurrencyService.GetGoldCurrencyBalance());
        Assert.Empty(played.Errors);
    }

    [Fact]
    public void The_next_skin_is_won_until_there_is_none_left()
    {
        using var played = new PlayedGame();
        Assert.True(played.Player.WaitForLevel());
        var skins = SkinService.GetLockedSkins(SkinUnlockType.Money);
        foreach (var skin in skins)
        {
            Open();
            Assert.True(World.GetEntityWithSkinId(skin.Id)!.isSkinUnlocked);
            Assert.Equal(0, CurrencyService.GetGoldCurrencyBalance());
        }
        Open();
        Assert.InRange(CurrencyService.GetGoldCurrencyBalance(), 20, 39);

        static void Open() =>
            MysteryBoxService.OpenMysteryBox(LevelUpRewardType.Skin, "test", default, false, 100);
    }

    [Fact]
    public void A_mystery_box_pays_coins_when_there_is_nothing_else_to_give()
    {
        using var played = new PlayedGame();
        Assert.True(played.Player.WaitForLevel());
        var given = 0;
        MysteryBoxService.AddSource(LevelUpRewardType.Puzzle, _ =>
            given++ == 0 ? new(LevelUpRewardType.Puzzle, "puzzle", "A piece") : null
        );
        Open(LevelUpRewardType.Puzzle, 100);
        Assert.Equal(0, CurrencyService.GetGoldCurrencyBalance());
        Open(LevelUpRewardType.Puzzle, 100);
        Open(LevelUpRewardType.Coin, 100);
        Assert.Equal(200, CurrencyService.GetGoldCurrencyBalance());
        Open(LevelUpRewardType.Coin, -1);
        Assert.InRange(CurrencyService.GetGoldCurrencyBalance(), 220, 239);

        static void Open(LevelUpRewardType type, int coins) =>
            MysteryBoxService.OpenMysteryBox(type, "test", default, showsPopup: false, coins);
    }
}
