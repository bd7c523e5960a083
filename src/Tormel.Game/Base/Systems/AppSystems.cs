namespace Tormel.Game.Base.Systems;

/// <summary>
/// What runs once a frame: first all that acts, then the events of what changed, then the clean-up of what lasts for one
/// frame. The active game puts its systems into the two barriers.
/// </summary>
public sealed class AppSystems : Feature
{
    readonly ViewBarrier viewBarrier = new();
    readonly AfterEventsBarrier afterEventsBarrier = new();

    public AppSystems(Contexts contexts, MainThread mainThread)
    {
        contexts.app.SetAppSystemsViewBarrier(viewBarrier);
        contexts.app.SetAppSystemsAfterEventsBarrier(afterEventsBarrier);

        Add(new QueueOnMainThreadSystem(contexts, mainThread));
        Add(new UIEcsFeature(contexts));
        Add(viewBarrier);
        Add(new AudioEcsFeature(contexts));

        Add(new AppEventSystems(contexts));
        Add(new InputEventSystems(contexts));
        Add(new GameStateEventSystems(contexts));
        Add(new AudioEventSystems(contexts));
        Add(new BrisquellEventSystems(contexts));
        Add(new BrisquellTutorialEventSystems(contexts));
        Add(new GameEventSystems(contexts));

        Add(new AppCleanupSystems(contexts));
        Add(new InputCleanupSystems(contexts));
        Add(new BrisquellCleanupSystems(contexts));
        Add(new BrisquellTutorialCleanupSystems(contexts));
        Add(new GameCleanupSystems(contexts));
        Add(new GameStateCleanupSystems(contexts));
        Add(new AudioCleanupSystems(contexts));

        Add(afterEventsBarrier);
    }

    protected override void Miss(ISystem system, Type folder) =>
        Log.Error(
            $"{system} never runs: there is no {folder.Name} that it could be inserted into."
        );
}
