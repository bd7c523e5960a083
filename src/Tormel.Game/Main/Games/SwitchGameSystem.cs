using Tormel.Game.Base.Games;

namespace Tormel.Game.Main.Games;

/// <summary>
/// Ends the running game and starts the one that was asked for. Whatever is made while a game runs carries its name and
/// ends with it.
/// </summary>
public sealed class SwitchGameSystem(Contexts contexts)
    : ReactiveSystem<AppEntity>(contexts.app, AppMatcher.RequestGameSwitch.Added()),
        IInitializeSystem
{
    readonly GameUnloader unloader = new(contexts);

    public void Initialize()
    {
        contexts.game.EntityCreated += (_, entity) => Tag(entity);
        contexts.gameState.EntityCreated += (_, entity) => Tag(entity);
        contexts.config.EntityCreated += (_, entity) => Tag(entity);
        contexts.audio.EntityCreated += (_, entity) => Tag(entity);
    }

    void Tag(IGameTagEntity entity)
    {
        if (contexts.app.activeGameEntity is { } active)
            entity.AddGameTag(active.game.GameName);
    }

    protected override bool Filter(AppEntity entity) => entity.hasRequestGameSwitch;

    protected override void Execute(List<AppEntity> entities)
    {
        var name = contexts.app.requestGameSwitch.Value;
        contexts.app.RemoveRequestGameSwitch();
        try
        {
            if (contexts.app.activeGameEntity is { } active)
            {
                unloader.Unload(active.game.Game);
                active.isActiveGame = false;
            }
            if (contexts.app.GetEntityWithGame(name) is { } next)
            {
                next.isActiveGame = true;
                Start(next.game.Game);
            }
        }
        finally
        {
            GameSwitcherService.Instance.ClearParameters();
        }
    }

    void Start(IGame game)
    {
        Start(game.ViewBarrierSystems, contexts.app.appSystemsViewBarrier.Value);
        Start(game.AfterEventsBarrierSystems, contexts.app.appSystemsAfterEventsBarrier.Value);
        contexts.app.appSystems.value.Commit();
    }

    static void Start(Feature? systems, Feature barrier)
    {
        if (systems == null)
            return;
        systems.Commit();
        systems.ActivateReactiveSystems();
        systems.Initialize();
        systems.Execute();
        barrier.Add(systems);
    }
}
