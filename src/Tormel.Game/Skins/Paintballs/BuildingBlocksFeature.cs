namespace Tormel.Game.Skins.Paintballs;

/// <summary>Little worlds that are filled with paint.</summary>
sealed class BuildingBlocksFeature : Feature
{
    public BuildingBlocksFeature(Contexts contexts) { }
}
