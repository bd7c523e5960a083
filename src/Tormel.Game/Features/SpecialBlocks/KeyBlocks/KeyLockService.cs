using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Features.SpecialBlocks.KeyBlocks;

/// <summary>Puts a key and a lock on blocks, and opens it.</summary>
public static class KeyLockService
{
    /// <summary>Why a locked block doesn't move.</summary>
    static readonly object padlock = new();

    static GameContext Game => Contexts.sharedInstance.game;

    public static bool Enabled => Configs.TormelKeyLock.Enabled && LevelService.IsMainTrack;

    internal static readonly Matcher<GameEntity> Marks = GameMatcher
        .AllOf(GameMatcher.LockedBlock, GameMatcher.ReferenceBlock)
        .NoneOf(GameMatcher.Destroyed);

    /// <param name="level">Counted from 1.</param>
    public static KeyLockPositionData? FindLevelData(int level)
    {
        foreach (var data in Configs.TormelKeyLock.LevelData)
            if (data.Level == level)
                return data.Positions;
        return null;
    }

    /// <summary>Nothing is saved: a level goes on with its lock as long as its key is there.</summary>
    public static void SpawnBlocks()
    {
        if (
            !Enabled
            || FindLevelData(LevelService.CurrentLevel + 1) is not { } cells
            || BlockService.FindInPlay(cells.KeyPosition) is not { } key
            || BlockService.FindInPlay(cells.LockPosition) is not { } middle
        )
            return;
        GameEntity[] neighbours =
        [
            .. cells
                .LockedPositions.Select(BlockService.FindInPlay)
                .OfType<GameEntity>()
                .Where(block => block != key && block != middle),
        ];
        if (GetsOut(key, [middle, .. neighbours]))
            SpawnBlocks(middle, neighbours, key);
    }

    /// <summary>Another rule may hold the key already, or a block in its way.</summary>
    static bool GetsOut(GameEntity key, ICollection<GameEntity> locked) =>
        BlockService.FindLeaving(locked).Contains(key);

    /// <param name="neighbours">What the lock holds besides the block in its middle.</param>
    public static void SpawnBlocks(
        GameEntity middleBlock,
        IReadOnlyCollection<GameEntity> neighbours,
        GameEntity keyBlock
    )
    {
        Lock(middleBlock, ViewAssets.NameOf<MiddleLockView>());
        foreach (var block in neighbours)
            Lock(block, ViewAssets.NameOf<LockView>());
        BlockAttachment.Create<KeyView>(keyBlock);
        keyBlock.ReplaceKeyBlock(
            middleBlock.orientation.Position,
            [.. neighbours.Select(static block => (Vector3Int)block.orientation.Position)]
        );
    }

    public static void Unlock()
    {
        foreach (var mark in Game.GetGroup(Marks).GetEntities())
        {
            var block = mark.referenceBlock.LinkedBlock;
            block.isLockedBlock = false;
            block.moveBlockers.Remove(padlock);
            mark.isDestroyed = true;
        }
    }

    /// <summary>For who designs levels: finds places in sight, and a key that can leave.</summary>
    /// <param name="lockCount">Locked blocks.</param>
    public static bool TryCreateKeyLock(int lockCount)
    {
        var contexts = Contexts.sharedInstance;
        var config = Configs.TormelKeyLockEditor;
        var (middle, neighbours) = BlockService.FindLockBlockToReplace(
            contexts,
            config.InitialPrecisionToFindLockBlockCandidate,
            config.MaxAttemptsToFindLockBlockCandidate,
            lockCount - 1
        );
        if (
            middle == null
            || neighbours == null
            || BlockService.FindKeyBlockToReplace(contexts, [middle, .. neighbours]) is not { } key
        )
            return false;
        SpawnBlocks(middle, neighbours, key);
        return true;
    }

    /// <summary>The lock of the present level as the tuning writes it down; nothing without one.</summary>
    public static KeyLockLevelData? GenerateLevelData() =>
        Game.keyBlockEntity is { } key
            ? new(
                LevelService.CurrentLevel + 1,
                new(
                    key.orientation.Position,
                    key.keyBlock.LockPosition,
                    key.keyBlock.LockedPositions
                )
            )
            : null;

    static void Lock(GameEntity block, string look)
    {
        var mark = BlockAttachment.Create(block, look);
        mark.isLockedBlock = true;
        block.isLockedBlock = true;
        block.moveBlockers.Add(padlock);
    }
}
