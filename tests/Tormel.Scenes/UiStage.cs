using Tormel.Engine;
using Tormel.Game.Base.Systems;
using Tormel.Game.Base.Themes;
using Tormel.Game.Base.Ui.Look;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Ui.Views;

namespace Tormel.Scenes;

/// <summary>Canvases, stacks and events without a game, for looking at single screens and popups.</summary>
public sealed class UiStage
{
    readonly Host host;

    public Contexts Contexts { get; } = Contexts.sharedInstance;

    public UiStage(Host host)
    {
        this.host = host;
        var systems = new AppSystems(Contexts, host.MainThread);
        systems.Initialize();
        ThemesService.Load(Contexts);
        ThemedInterface.Start(host);
        host.Updated += () =>
        {
            systems.Execute();
            systems.Cleanup();
        };
        host.Scope.OnEnd(systems.TearDown);
    }

    /// <summary>Opens a screen or popup as the game does, and waits for its view.</summary>
    public GameEntity Open<T>(ModalCategory? category = null)
        where T : ModalStageView, new()
    {
        var entity = Contexts.game.Open<T>(category);
        host.Step();
        return entity;
    }
}
