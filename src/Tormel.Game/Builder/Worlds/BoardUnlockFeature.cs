namespace Tormel.Game.Builder.Worlds;

/// <summary>From a wonder that is found to the next board.</summary>
sealed class BoardUnlockFeature : Feature
{
    public BoardUnlockFeature(Contexts contexts)
    {
        Add(new UncoverBeaconSystem(contexts));
        Add(new CollectBoardSystem(contexts));
    }
}
