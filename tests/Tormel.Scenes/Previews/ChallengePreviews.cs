using Tormel.Game.Blocks.Rules;
using Tormel.Game.Challenges.Levels;
using Tormel.Game.Challenges.Playing;
using Tormel.Game.Progression.Wallet;
using Tormel.Game.Ui.Dock;

namespace Tormel.Scenes.Previews;

/// <summary>Challenges from the list to the popup at their end.</summary>
static class ChallengePreviews
{
    const int Level = 60;

    [Shown]
    public static IEnumerable<Preview> List =>
        [
            new("challenges/first", 14, static player => Choose(player, 0)),
            new("challenges/groups", Level, static player => Choose(player, 14)),
            new("challenges/group", Level, static player => Open(player, "Challenges 11 to 20")),
            new("challenges/timed", Level, static player => Choose(player, 8, "Timed")),
            new("challenges/memory closed", Level, static player => Choose(player, 8, "Memory")),
            new("challenges/moves", Level, static player => Play(player, 11, 0)),
            new("challenges/few moves", Level, static player => RunShort(player, 11)),
            new("challenges/time", Level, static player =>
                Play(player, 9, ChallengeCategory.Timed)
            ),
            new("challenges/numbers", Level, static player =>
                Play(player, 6, ChallengeCategory.Memory)
            ),
            new("challenges/remembered", Level, static player => Remember(player, 2), 0.4),
            new("challenges/wrong block", Level, static player => Remember(player, 1, 1), 1),
            new("challenges/won", Level, static player => Win(player, 11, 0), 5),
            new("challenges/won again", Level, static player => Win(player, 3, 0), 5),
            new("challenges/lost", Level, static player => Lose(player, 0), 6),
            new("challenges/lost in time", Level, static player => Lose(player, 101), 6),
            new("challenges/lost for good", Level, static player => Lose(player, 0, 2), 6),
        ];

    static GameContext Game => Contexts.sharedInstance.game;

    static GameEntity Get(int level, int category = 0) =>
        Game.GetEntityWithChallengeLevel(level, category)!;

    static void Complete(Player player, int completed)
    {
        player.WaitForQuietLevel();
        CurrencyService.AddGoldCurrency(1240);
        for (var i = 0; i < completed; i++)
        {
            Get(i).ReplaceChallengeScore(i * 7 % 5 + 1);
            Get(i).isChallengeRewardClaimed = true;
            Get(i).ReplaceChallengeState(ChallengeState.Completed);
        }
        player.Wait(0.1);
    }

    static void Choose(Player player, int completed, string? tab = null)
    {
        Complete(player, completed);
        DockButtons.Get(ButtonType.Challenges).Open();
        player.Wait(1);
        if (tab != null)
            player.Press(tab);
    }

    static void Open(Player player, string group)
    {
        Complete(player, 12);
        Get(12).ReplaceChallengeState(ChallengeState.Failed);
        Get(13).isChallengeUnlock = true;
        DockButtons.Get(ButtonType.Challenges).Open();
        player.Wait(1);
        player.Press(group);
        player.Wait(1);
    }

    static void Play(Player player, int level, int category)
    {
        Complete(player, 5);
        ChallengeStart.Play(level, category);
        player.Wait(1);
        player.WaitForLevel();
        player.Wait(2);
    }

    static void RunShort(Player player, int level)
    {
        Play(player, level, 0);
        Game.ReplaceChallengeRemainingMoves(3);
    }

    /// <summary>Taps some blocks in their order, then perhaps one that isn't its turn.</summary>
    static void Remember(Player player, int right, int wrong = 0)
    {
        Play(player, 6, ChallengeCategory.Memory);
        for (var step = 1; step <= right; step++)
            Tap(step);
        if (wrong > 0)
            Tap(right + 1 + wrong);

        void Tap(int step)
        {
            Game.GetGroup(GameMatcher.MemoryStep)
                .First(block => block.memoryStep.Value == step)
                .isClickedBlock = true;
            player.Wait(1);
        }
    }

    static void Win(Player player, int level, int category)
    {
        Play(player, level, category);
        while (!Game.isLevelComplete && BlockService.BlockGroup.Count > 0)
        {
            BlockService.BlockGroup.First(BlockService.CanLeave).isClickedBlock = true;
            player.Wait(0.05);
        }
    }

    static void Lose(Player player, int category, int helped = 0)
    {
        Play(player, 11, category);
        Game.ReplaceBonusUsedCount(helped);
        Game.isLevelFailed = true;
    }
}
