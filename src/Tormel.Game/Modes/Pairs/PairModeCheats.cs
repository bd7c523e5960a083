using Tormel.Game.Modes.Framework.Levels;
using Tormel.Game.Services.Developer;

namespace Tormel.Game.Modes.Pairs;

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
