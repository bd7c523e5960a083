namespace Tormel.Game.Blocks.Identity;

/// <summary>Gives every new entity the number by which others remember it.</summary>
sealed class EntityIndexFeature : Feature
{
    public EntityIndexFeature(Contexts contexts) => Add(new InitializeEntityIndexSystem(contexts));
}
