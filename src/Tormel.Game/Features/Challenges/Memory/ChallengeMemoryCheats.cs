/*
 * A debug option that reads and sets the flag by which the memory numbers are hidden.
 */
using Tormel.Game.Base.Developer;

namespace Tormel.Game.Features.Challenges.Memory;

public sealed class ChallengeMemoryCheats : ICorvaneDebugOption
{
    static GameContext Game => Contexts.sharedInstance.game;

    public bool MemoryValuesHidden
    {
        get => Game.isMemoryOrderHidden;
        set => Game.isMemoryOrderHidden = value;
    }
}
