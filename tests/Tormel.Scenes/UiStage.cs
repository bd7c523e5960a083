using Tormel.Engine;
using Tormel.Game.App.Systems;
using Tormel.Game.App.Themes;
using Tormel.Game.Ui.Look;
using Tormel.Game.Ui.Modals;
using Tormel.Game.Ui.Views;

namespace Tormel.Scenes;

/// <summary>Canvases, stacks and events without a game, for looking at single screens and popups.</summary>
public sealed class UiStage
{
    readonly AppSystems systems;

    public Contexts Contexts { get; } = Contexts.sharedInstance;

    public UiStage(Host host)
    {
        systems = new AppSystems(Contexts, host.MainThread);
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

    /// <summary>Opens a view that no name stands for, as a popup unless told otherwise.</summary>
    public GameEntity Open<T>(ModalCategory category = ModalCategory.Popup)
        where T : StageView, new()
    {
        var entity = Contexts.game.CreateEntity();
        entity.AddModalCategory(category);
        entity.isModal = true;
        var view = ViewAssets.Make<T>(typeof(T).Name);
        view.Node.SetParent(Contexts.game.gameCanvasEntity!.view.Value.Node, keepWorld: false);
        entity.AddView(view);
        view.Link(Contexts, entity);
        entity.AddAsset(view.Name);
        return entity;
    }
}
