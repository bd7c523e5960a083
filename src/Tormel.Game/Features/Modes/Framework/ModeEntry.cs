using Tormel.Game.Blocks.Interface;

namespace Tormel.Game.Features.Modes.Framework;

/// <summary>A mode's place on the main screen.</summary>
/// <param name="opensAt">Its level, counted from 1; nothing while the mode is off.</param>
/// <param name="open">Starts the mode if nothing else is said.</param>
sealed class ModeEntry(
    string modeId,
    Place place,
    string icon,
    Func<int?> opensAt,
    Action? open = null
) : IInitializeSystem
{
    public void Initialize()
    {
        if (opensAt() == null)
            return;
        var name = Configs.GameModesGlobal.Get(modeId).ModeName;
        MainScreen.Add(
            place,
            new(icon, name, open ?? (() => GameModeManagementService.StartMode(modeId)))
            {
                OpensAt = () => opensAt() ?? int.MaxValue,
            }
        );
    }
}
