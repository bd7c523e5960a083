namespace Tormel.Game.Builder.Time;

/// <summary>The builder's clock. Everything that runs out, counts down or earns reads it.</summary>
sealed class TimeFeature : Feature
{
    public TimeFeature(Contexts contexts) => Add(new TickCurrentTimeSystem(contexts));
}
