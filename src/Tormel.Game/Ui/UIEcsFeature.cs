using Tormel.Game.App.Systems;
using Tormel.Game.Ui.Modals;
using Tormel.Game.Ui.Views;

namespace Tormel.Game.Ui;

/// <summary>
/// The interface's part of every frame. Canvases stand before the game's systems run; modal stacks and views follow
/// them, so that what a feature asked for is there when the frame's events go out.
/// </summary>
sealed class UIEcsFeature : Feature
{
    public UIEcsFeature(Contexts contexts)
    {
        Add(new InitCanvasesSystem(contexts));
        AfterGame(new ModalFeature(contexts));
        AfterGame(new AddViewSystem(contexts));
    }

    void AfterGame(ISystem system) =>
        Insert(
            system,
            folder: typeof(AppSystems),
            after: typeof(ViewBarrier),
            before: typeof(AppEventSystems)
        );
}
