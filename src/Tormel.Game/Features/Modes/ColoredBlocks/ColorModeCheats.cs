using Tormel.Game.Base.Developer;
using Tormel.Game.Features.Modes.Framework;

namespace Tormel.Game.Features.Modes.ColoredBlocks;

public sealed class ColorModeCheats : ICorvaneDebugOption
{
    public void StartColorMode() => GameModeManagementService.StartMode("ColoredBlocks");
}
