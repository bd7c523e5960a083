namespace Tormel.Game.Builder.Worlds;

/// <summary>Later worlds wait for levels of the puzzle.</summary>
public static class WorldUnlocks
{
    /// <summary>The level that opens a world, counted from 1; 0 for one that waits for none.</summary>
    public static int LevelOf(Contexts contexts, int world) =>
        contexts.game.hasRemoteWorldUnlockLevels
        && world < contexts.game.remoteWorldUnlockLevels.Value.Length
            ? contexts.game.remoteWorldUnlockLevels.Value[world]
            : 0;

    public static bool IsReached(int level) => Progression.Unlocks.Reached(level);
}
