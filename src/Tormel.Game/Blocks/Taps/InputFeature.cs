namespace Tormel.Game.Blocks.Taps;

/// <summary>Brings the pointer into the world: one entity a frame that says what it did.</summary>
public sealed class InputFeature : Feature
{
    public InputFeature(Contexts contexts)
    {
        Add(new HandlePlayerInputSystem(contexts));
    }
}
