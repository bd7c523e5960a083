namespace Tormel.Game.Levels.Camera;

sealed class InitializeCameraSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize()
    {
        var entity = contexts.game.CreateEntity();
        var view = Host.Current.Scene.Create("Tormel Camera").Add(new CameraView());
        view.Link(contexts, entity);
        entity.AddView(view);
        entity.AddCamera(view.Camera);
    }
}
