public sealed partial class Contexts
{
    public const string ColorObjective = "ColorObjective";

    void InitializeColorObjectiveEntityIndices() =>
        game.AddEntityIndex(
            new PrimaryEntityIndex<GameEntity, Color>(
                ColorObjective,
                game.GetGroup(
                    GameMatcher.AllOf(GameMatcher.ColorObjective).NoneOf(GameMatcher.Destroyed)
                ),
                (entity, changed) =>
                    (changed as ColorObjectiveComponent ?? entity.colorObjective).Color
            )
        );
}

public static partial class ContextsExtensions
{
    public static GameEntity? GetEntityWithColorObjective(this GameContext context, Color color) =>
        (
            (PrimaryEntityIndex<GameEntity, Color>)context.GetEntityIndex(Contexts.ColorObjective)
        ).GetEntity(color);
}
