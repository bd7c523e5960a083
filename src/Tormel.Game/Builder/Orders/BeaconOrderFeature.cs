using Tormel.Game.Builder.Saving;

namespace Tormel.Game.Builder.Orders;

/// <summary>A wonder that was found asks for neighbours; when all are there, the way to the next board is open.</summary>
sealed class BeaconOrderFeature : Feature
{
    public BeaconOrderFeature(Contexts contexts)
    {
        Add(new InitializeBeaconOrdersSystem(contexts));
        Add(new UpdateBeaconOrderSystem(contexts));
        Add(new ActivateBeaconOrderSystem(contexts));
        Add(new CollectBeaconOrderSystem(contexts));
        Add(new AssignBeaconUiSystem(contexts));
        Insert(new SaveBeaconOrdersSystem(contexts), folder: typeof(SavingBarrier));
    }
}
