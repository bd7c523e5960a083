using Tormel.Game.Builder.Objects;

namespace Tormel.Game.Builder.Input;

/// <summary>What the player's finger does on the board.</summary>
sealed class InputFeature : Feature
{
    public InputFeature(Contexts contexts)
    {
        // A tap lasts until the end of the frame.
        Insert(
            new HoldSystem(contexts),
            folder: typeof(BoardObjectFeature),
            before: typeof(ActivateBoardObjectSystem)
        );
        Add(new DroppedObjectSystem(contexts));
    }
}
