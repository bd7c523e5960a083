using Tormel.Game.Modes.Framework;
using Tormel.Game.Modes.Framework.Levels;
using Tormel.Game.Services.Developer;

namespace Tormel.Game.Modes.MatchBlocks;

public sealed class MatchBlockCheats : ICorvaneDebugOption
{
    const string Mode = "MatchBlocks";

    public int LevelToStart
    {
        get => LevelJump.From(Mode);
        set => LevelJump.To(Mode, value);
    }

    public void StartMatchBlock() => GameModeManagementService.StartMode(Mode);
}
