namespace Tormel.Game.Builder.Deleting;

/// <summary>From a level on, things can be thrown away on the crate button.</summary>
sealed class ObjectDeletionFeature : Feature
{
    public static readonly Saved<int> TutorialSeen = new("ObjectDeletionTutorialSeen", 0);

    public ObjectDeletionFeature(Contexts contexts)
    {
        Add(new ObjectDeletionUnlockSystem(contexts));
        Add(new ActivateObjectDeletionSystem(contexts));
        Add(new DeleteBoardObjectSystem(contexts));
    }
}
