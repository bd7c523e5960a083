public sealed partial class Contexts
{
    public const string Orientation = "Orientation";

    /// <summary>A block that has left the pile, or is about to go, stands on no cell.</summary>
    void InitializeOrientationIndices() =>
        game.AddEntityIndex(
            new MultiEntityIndex<GameEntity, Vector3Int>(
                Orientation,
                game.GetGroup(
                    GameMatcher
                        .AllOf(GameMatcher.Orientation)
                        .NoneOf(GameMatcher.Destroyed, GameMatcher.MovedOut)
                ),
                (block, changed) => (changed as OrientationComponent ?? block.orientation).Position
            )
        );
}

public static partial class ContextsExtensions
{
    /// <summary>The blocks whose own cell this is.</summary>
    public static HashSet<GameEntity> GetEntitiesWithOrientation(
        this GameContext context,
        Vector3Int position
    ) =>
        (
            (MultiEntityIndex<GameEntity, Vector3Int>)context.GetEntityIndex(Contexts.Orientation)
        ).GetEntities(position);
}
