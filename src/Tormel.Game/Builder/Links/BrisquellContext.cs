public partial class BrisquellContext
{
    /// <summary>The game's own: the builder puts its camera there while it is open.</summary>
    public CameraComponent camera => Contexts.sharedInstance.game.camera;
}
