using Tormel.Game.Blocks.Rules;
using Tormel.Game.Levels.Reports;

namespace Tormel.Game.SpecialBlocks.KeyBlocks;

/// <summary>A lock holds some blocks until the key has left the pile.</summary>
sealed class KeyLockFeature : Feature
{
    readonly GameContext game;
    readonly Group<GameEntity> locks;

    public KeyLockFeature(Contexts contexts)
    {
        game = contexts.game;
        locks = game.GetGroup(
            GameMatcher
                .AllOf(GameMatcher.LockedBlock, GameMatcher.ReferenceBlock)
                .NoneOf(GameMatcher.Destroyed)
        );
        Add(new AtStart(Report));
        Add(game.On(GameMatcher.StartLevel.Added(), _ => Place()));
        Add(game.On(GameMatcher.MovedOut.Added(), Unlock));
    }

    static bool IsOn => Configs.TormelKeyLock.Enabled && LevelService.IsMainTrack;

    void Report() =>
        BlockerKinds.Add(
            50,
            new(
                "KeyLockBlocks",
                static () => IsOn,
                static layout => Find(layout)?.LockedPositions.Length ?? 0,
                () => locks.Count
            )
        );

    static KeyLockPositionData? Find(int layout)
    {
        foreach (var level in Configs.TormelKeyLock.LevelData)
            if (level.Level == layout + 1)
                return level.Positions;
        return null;
    }

    /// <summary>Nothing is saved: a level goes on with its lock as long as its key is there.</summary>
    void Place()
    {
        if (
            !IsOn
            || Find(LevelService.CurrentLevel) is not { } cells
            || BlockService.FindInPlay(cells.KeyPosition) is not { } key
            || BlockService.FindInPlay(cells.LockPosition) is not { } middle
        )
            return;
        Lock(middle, MiddleLockView.Asset);
        foreach (var cell in cells.LockedPositions)
            if (BlockService.FindInPlay(cell) is { } block && block != key && block != middle)
                Lock(block, LockView.Asset);
        BlockAttachment.Create(key, KeyView.Asset);
        key.ReplaceKeyBlock(cells.LockPosition, cells.LockedPositions);
    }

    void Lock(GameEntity block, string look)
    {
        var mark = BlockAttachment.Create(block, look);
        mark.isLockedBlock = true;
        block.isLockedBlock = true;
        block.moveBlockers.Add(this);
    }

    /// <summary>However the key has left: a drill takes it out as well as a tap.</summary>
    void Unlock(List<GameEntity> left)
    {
        if (!left.Exists(static block => block.hasKeyBlock))
            return;
        Sounds.Play(Sound.LockOpens);
        foreach (var mark in locks.GetEntities())
        {
            var block = mark.referenceBlock.LinkedBlock;
            block.isLockedBlock = false;
            block.moveBlockers.Remove(this);
            mark.isDestroyed = true;
        }
    }
}
