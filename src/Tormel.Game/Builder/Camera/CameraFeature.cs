namespace Tormel.Game.Builder.Camera;

/// <summary>Shows each board from its foot.</summary>
sealed class CameraFeature : Feature
{
    public CameraFeature(Contexts contexts) => Add(new ResetScrollSystem(contexts));
}
