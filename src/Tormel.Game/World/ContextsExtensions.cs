/*
 * Typed lookups over the entity indices that Contexts.Initialize adds to the game context. Each
 * method fetches its index by name and casts it, so the name and the type arguments here must
 * match those at registration, or the call fails at run time.
 */
using Tormel.Game.Challenges.Levels;
using Tormel.Game.Progression.Puzzles;

public static partial class ContextsExtensions
{
    /// <summary>
    /// Both numbers together make the key; null means that no entity has this pair.
    /// </summary>
    public static GameEntity? GetEntityWithChallengeLevel(
        this GameContext context,
        int level,
        int category
    ) =>
        (
            (ChallengeLevelPrimaryEntityIndex)
                context.GetEntityIndex(nameof(ChallengeLevelPrimaryEntityIndex))
        ).GetEntity(level, category);

    public static GameEntity? GetEntityWithPuzzleIndex(
        this GameContext context,
        int packIndex,
        int puzzleIndex
    ) =>
        (
            (PuzzlePrimaryEntityIndex)context.GetEntityIndex(nameof(PuzzlePrimaryEntityIndex))
        ).GetEntity(packIndex, puzzleIndex);

    /// <summary>The blocks whose own cell this is.</summary>
    public static HashSet<GameEntity> GetEntitiesWithOrientation(
        this GameContext context,
        Vector3Int position
    ) =>
        (
            (MultiEntityIndex<GameEntity, Vector3Int>)context.GetEntityIndex(Contexts.Orientation)
        ).GetEntities(position);

    /// <summary>
    /// Destroyed objectives are left out of the index's group, so their colour gives null unless
    /// another objective has it.
    /// </summary>
    public static GameEntity? GetEntityWithColorObjective(this GameContext context, Color color) =>
        (
            (PrimaryEntityIndex<GameEntity, Color>)context.GetEntityIndex(Contexts.ColorObjective)
        ).GetEntity(color);
}
