namespace Tormel.Game.Builder.Experts;

/// <summary>Experts who help on a board each.</summary>
sealed class ExpertsFeature : Feature
{
    public ExpertsFeature(Contexts contexts) { }
}
