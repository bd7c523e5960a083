using Tormel.Game.Base.Tuning;

namespace Tormel.Game.Builder.Entry;

/// <summary>Reads which levels of the puzzle open the worlds. A list with a mistake counts as none: all are open.</summary>
sealed class InitializeWorldUnlockLevelsSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize()
    {
        var config = Configs.TormelBrisquell;
        if (
            config.WorldUnlockThresholdsEnabled
            && NumberList.Read(config.WorldUnlockLevels.Split(',')) is { } levels
        )
            contexts.game.ReplaceRemoteWorldUnlockLevels(levels);
    }
}
