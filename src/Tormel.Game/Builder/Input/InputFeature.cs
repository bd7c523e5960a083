namespace Tormel.Game.Builder.Input;

/// <summary>What the player's finger does on the board.</summary>
sealed class InputFeature : Feature
{
    public InputFeature(Contexts contexts)
    {
        Add(new HoldSystem(contexts));
        Add(new DroppedObjectSystem(contexts));
    }
}
