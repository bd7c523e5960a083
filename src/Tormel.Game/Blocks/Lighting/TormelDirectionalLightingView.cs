namespace Tormel.Game.Blocks.Lighting;

/// <summary>The light turns with the camera, so that a pile is lit alike from every side.</summary>
[ViewAsset("Tormel Directional Light")]
public sealed class TormelDirectionalLightingView : StageView
{
    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        if (Host.Current.Scene.MainCamera is not { } camera)
            return;
        Node.SetParent(camera.Node);
        Node.LocalRotation = Quaternion.Identity;
    }
}
