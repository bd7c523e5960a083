using Tormel.Game.Modes.Framework;
using Tormel.Game.Services.Developer;

namespace Tormel.Game.Modes.ColoredBlocks;

public sealed class ColorModeCheats : ICorvaneDebugOption
{
    public void StartColorMode() => GameModeManagementService.StartMode("ColoredBlocks");
}
