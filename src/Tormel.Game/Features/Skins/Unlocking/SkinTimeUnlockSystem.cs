/*
 * Unlocks skins whose unlock time has come, by comparing it with the UTC clock on each run; a time
 * equal to now already counts.
 */
namespace Tormel.Game.Features.Skins.Unlocking;

/// <summary>Skins that only take time.</summary>
sealed class SkinTimeUnlockSystem(Contexts contexts) : IExecuteSystem
{
    readonly Group<GameEntity> waiting = contexts.game.GetGroup(GameMatcher.SkinUnlockTime);

    public void Execute()
    {
        if (waiting.Count == 0)
            return;
        var now = Host.Current.Clock.UtcNow;
        foreach (var skin in waiting)
            if (!skin.isSkinUnlocked && skin.skinUnlockTime.Value <= now)
                skin.isSkinUnlocked = true;
    }
}
