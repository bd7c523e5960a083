namespace Tormel.Game.Progression.Moves;

/// <summary>A new rank brings more moves.</summary>
sealed class MovesOnRankUpFeature : Feature
{
    public MovesOnRankUpFeature(Contexts contexts) { }
}
