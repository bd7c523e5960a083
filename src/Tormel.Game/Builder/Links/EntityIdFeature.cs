namespace Tormel.Game.Builder.Links;

/// <summary>Gives everything in the builder a number by which others can find it.</summary>
sealed class EntityIdFeature : Feature
{
    public EntityIdFeature(Contexts contexts) => Add(new InitializeEntityIdSystem(contexts));
}
