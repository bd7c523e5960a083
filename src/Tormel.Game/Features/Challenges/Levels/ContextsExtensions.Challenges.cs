/*
 * Finds a challenge through the index registered under the name of
 * ChallengeLevelPrimaryEntityIndex, which the context must already hold.
 */
using Tormel.Game.Features.Challenges.Levels;

public static partial class ContextsExtensions
{
    public static GameEntity? GetEntityWithChallengeLevel(
        this GameContext context,
        int level,
        int category
    ) =>
        (
            (ChallengeLevelPrimaryEntityIndex)
                context.GetEntityIndex(nameof(ChallengeLevelPrimaryEntityIndex))
        ).GetEntity(level, category);
}
