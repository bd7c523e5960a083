namespace Tormel.Game.Progression.Goals;

/// <summary>Small aims beside the levels, with coins for reaching them.</summary>
sealed class GoalsFeature : Feature
{
    public GoalsFeature(Contexts contexts) { }
}
