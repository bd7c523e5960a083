using Tormel.Game.Base.Developer;

namespace Tormel.Game.Features.Progression.Moves;

public sealed class MovesOnMainTrackCheats : ICorvaneDebugOption
{
    static GameContext Game => Contexts.sharedInstance.game;

    public int RemainingMoves
    {
        get => Game.hasChallengeRemainingMoves ? Game.challengeRemainingMoves.Value : 0;
        set => Game.ReplaceChallengeRemainingMoves(value);
    }
}
