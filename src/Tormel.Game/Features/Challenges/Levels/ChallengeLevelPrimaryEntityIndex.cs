/*
 * Looks up one challenge by number and category, with both packed into a single int key.
 */
namespace Tormel.Game.Features.Challenges.Levels;

/// <summary>Finds a challenge by its number and category.</summary>
public sealed class ChallengeLevelPrimaryEntityIndex(GameContext game)
    : PrimaryEntityIndex<GameEntity, int>(
        nameof(ChallengeLevelPrimaryEntityIndex),
        game.GetGroup(GameMatcher.AllOf(GameMatcher.ChallengeLevel).NoneOf(GameMatcher.Destroyed)),
        (entity, changed) => KeyOf(changed as ChallengeLevelComponent ?? entity.challengeLevel)
    )
{
    public GameEntity? GetEntity(int level, int category) => GetEntity(KeyOf(level, category));

    static int KeyOf(ChallengeLevelComponent challenge) =>
        KeyOf(challenge.Value, challenge.Category);

    /// <summary>
    /// Number 3 in category 2 gives 196610. Keys stay distinct while the category is between 0 and
    /// 65535 and the number fits in 16 signed bits.
    /// </summary>
    static int KeyOf(int level, int category) => level * 65536 + category;
}
