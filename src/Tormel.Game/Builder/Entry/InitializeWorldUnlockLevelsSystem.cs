using System.Globalization;

namespace Tormel.Game.Builder.Entry;

/// <summary>Reads which levels of the puzzle open the worlds. A list with a mistake counts as none: all are open.</summary>
sealed class InitializeWorldUnlockLevelsSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize()
    {
        var config = Configs.TormelBrisquell;
        if (!config.WorldUnlockThresholdsEnabled)
            return;
        List<int> levels = [];
        foreach (var text in config.WorldUnlockLevels.Split(','))
            if (
                int.TryParse(
                    text,
                    NumberStyles.Integer,
                    CultureInfo.InvariantCulture,
                    out var level
                )
            )
                levels.Add(level);
            else
                return;
        contexts.game.ReplaceRemoteWorldUnlockLevels([.. levels]);
    }
}
