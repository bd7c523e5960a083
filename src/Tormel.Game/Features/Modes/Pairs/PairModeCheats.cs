using Tormel.Game.Base.Developer;
using Tormel.Game.Features.Modes.Framework.Levels;

namespace Tormel.Game.Features.Modes.Pairs;

public sealed class PairModeCheats : ICorvaneDebugOption
{
    const string Mode = "PairMode";

    public int LevelToStart
    {
        get => LevelJump.From(Mode);
        set => LevelJump.To(Mode, value);
    }

    /// <summary>From the next one on.</summary>
    public bool DisableBombBlocks
    {
        get => Contexts.sharedInstance.gameMode.isPairModeBombDebugDisabled;
        set => Contexts.sharedInstance.gameMode.isPairModeBombDebugDisabled = value;
    }
}
