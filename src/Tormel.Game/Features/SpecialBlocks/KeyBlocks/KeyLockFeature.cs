using Tormel.Game.Features.MainTrack.Reports;

namespace Tormel.Game.Features.SpecialBlocks.KeyBlocks;

/// <summary>A lock holds some blocks until the key has left the pile.</summary>
sealed class KeyLockFeature : Feature
{
    readonly GameContext game;

    public KeyLockFeature(Contexts contexts)
    {
        game = contexts.game;
        Add(new AtStart(Report));
        Add(game.On(GameMatcher.StartLevel.Added(), static _ => KeyLockService.SpawnBlocks()));
        Add(game.On(GameMatcher.MovedOut.Added(), Unlock));
    }

    void Report() =>
        BlockerKinds.Add(
            50,
            new(
                "KeyLockBlocks",
                static () => KeyLockService.Enabled,
                static layout =>
                    KeyLockService.FindLevelData(layout + 1)?.LockedPositions.Length ?? 0,
                () => game.GetGroup(KeyLockService.Marks).Count
            )
        );

    /// <summary>However the key has left: a drill takes it out as well as a tap.</summary>
    static void Unlock(List<GameEntity> left)
    {
        if (!left.Exists(static block => block.hasKeyBlock))
            return;
        Sounds.Play(Sound.LockOpens);
        KeyLockService.Unlock();
    }
}
