using Tormel.Game.Base.Developer;
using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Features.MainTrack.Categories;

/// <summary>Marks levels as won and empties the present one.</summary>
public sealed class LevelCategoriesCheats : ICorvaneDebugOption
{
    static GameContext Game => Contexts.sharedInstance.game;

    /// <summary>As the player reads it: from 1.</summary>
    public int CompleteLevelsUntil
    {
        get => Game.hasCompletedLevels ? LevelService.CompletedLevels + 1 : 0;
        set
        {
            Complete(value);
            LevelService.StartLevel(value - 1);
        }
    }

    /// <summary>Setting it takes blocks out until so many are left; they don't count for the rank.</summary>
    public int RemainingBlocks
    {
        get => Blocks.Length;
        set => TakeOut(value, static _ => true, countsForRank: false);
    }

    /// <summary>The same for plain blocks of one cell, which do count.</summary>
    public int RemainingNormalBlocks
    {
        get => Blocks.Length;
        set => TakeOut(value, IsNormal, countsForRank: true);
    }

    public int RemainingNormalBlocksWithOutRankUp
    {
        get => Blocks.Length;
        set => TakeOut(value, IsNormal, countsForRank: false);
    }

    public void CompleteAllLevels() => Complete(LevelService.LevelCount);

    public void AlmostFinishLevel() => RemainingBlocks = 2;

    static GameEntity[] Blocks => Game.GetGroup(BlockService.BlockMatcher).GetEntities();

    static bool IsNormal(GameEntity block) => block.blockType.Value == BlockType.Fwd1X1;

    static void TakeOut(int remaining, Func<GameEntity, bool> isWanted, bool countsForRank)
    {
        var surplus = Blocks.Skip(remaining).Where(isWanted).ToArray();
        if (!countsForRank && Game.hasNormalLevelNumberOfBlocksNeededToLevelUp)
            Game.ReplaceCurrentUserLevelBarProgress(
                Game.currentUserLevelBarProgress.Value
                    - surplus.Length / (float)Game.normalLevelNumberOfBlocksNeededToLevelUp.Value
            );
        foreach (var block in surplus)
        {
            block.isMovedOut = true;
            if (block.hasView)
                block.view.Value.Node.Active = false;
        }
    }

    static void Complete(int levels)
    {
        for (var level = 0; level < levels; level++)
            LevelService.SetLevelComplete(level);
    }
}
