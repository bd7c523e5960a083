namespace Tormel.Game.Builder.Effects;

/// <summary>Points the player at what is new on the board.</summary>
sealed class SparkleFeature : Feature
{
    public SparkleFeature(Contexts contexts) => Add(new CreateSparkleSystem(contexts));
}
