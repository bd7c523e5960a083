namespace Tormel.Game.Challenges.Memory;

/// <summary>Challenges in which the arrows are seen only for a while.</summary>
sealed class ChallengeMemoryFeature : Feature
{
    public ChallengeMemoryFeature(Contexts contexts) { }
}
