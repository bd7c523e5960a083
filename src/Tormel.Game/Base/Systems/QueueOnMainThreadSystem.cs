namespace Tormel.Game.Base.Systems;

/// <summary>Lets whoever holds the world bring work back to the game's thread.</summary>
public sealed class QueueOnMainThreadSystem(Contexts contexts, MainThread mainThread)
    : IInitializeSystem,
        ITearDownSystem
{
    public void Initialize() => contexts.app.SetMainThreadDispatcher(mainThread);

    public void TearDown()
    {
        if (contexts.app.hasMainThreadDispatcher)
            contexts.app.RemoveMainThreadDispatcher();
    }
}
