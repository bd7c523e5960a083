namespace Tormel.Game.Builder.Boosts;

/// <summary>Helpers that are offered in turn.</summary>
sealed class GenericBoostFeature : Feature
{
    public GenericBoostFeature(Contexts contexts) { }
}
