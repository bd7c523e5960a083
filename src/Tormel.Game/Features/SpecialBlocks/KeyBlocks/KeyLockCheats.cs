using Tormel.Game.Base.Developer;

namespace Tormel.Game.Features.SpecialBlocks.KeyBlocks;

/// <summary>For who designs levels.</summary>
public sealed class KeyLockCheats : ICorvaneDebugOption
{
    /// <summary>Locked blocks: 1, 3, 5 or 7.</summary>
    public int LockCount { get; set; } = 3;

    public void CreateKeyLock()
    {
        if (!KeyLockService.TryCreateKeyLock(LockCount))
            Log.Info("There is no place for a lock here");
    }

    /// <summary>Writes it to the log as it stands in the tuning.</summary>
    public void LogLevelData() => Log.Info(SafeJson.ToText(KeyLockService.GenerateLevelData()));
}
