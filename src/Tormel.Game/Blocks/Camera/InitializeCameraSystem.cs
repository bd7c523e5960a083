/*
 * Makes the camera entity and its rig at start, choosing the view's name by whether progressive
 * mode is on. The entity's camera component is what CameraService and the other camera systems
 * read.
 */
using Tormel.Game.Blocks.Skins;

namespace Tormel.Game.Blocks.Camera;

sealed class InitializeCameraSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize()
    {
        var entity = contexts.game.CreateEntity();
        var view = ViewAssets.Make<CameraView>(
            ProgressiveService.IsProgressiveEnabled ? "Progressive Camera" : "Tormel Camera"
        );
        Host.Current.Scene.Add(view.Node);
        view.Link(contexts, entity);
        entity.AddView(view);
        entity.AddCamera(view.Camera);
        contexts.game.Show<CameraZoomTutorialView>();
        contexts.game.Show<KeyAimView>();
    }
}
