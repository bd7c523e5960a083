namespace Tormel.Game.Builder.Boosts;

/// <summary>Stacks that leave one behind for a while.</summary>
sealed class DuplicatorFeature : Feature
{
    public DuplicatorFeature(Contexts contexts) { }
}
