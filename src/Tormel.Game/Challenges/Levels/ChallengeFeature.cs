using Tormel.Game.Progression.ChallengeLives;

namespace Tormel.Game.Challenges.Levels;

/// <summary>Levels with a limit of moves or time, bought one after another.</summary>
sealed class ChallengeFeature : Feature
{
    public ChallengeFeature(Contexts contexts) => Add(new LifeFeature());
}
