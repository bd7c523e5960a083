/*
 * Lets developers read or set the level of the match mode through LevelJump, and start the mode,
 * both under the same mode id.
 */
using Tormel.Game.Base.Developer;
using Tormel.Game.Features.Modes.Framework;
using Tormel.Game.Features.Modes.Framework.Levels;

namespace Tormel.Game.Features.Modes.MatchBlocks;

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
