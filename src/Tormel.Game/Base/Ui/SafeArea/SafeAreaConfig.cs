namespace Tormel.Game.Base.Ui.SafeArea;

[Config("SafeArea")]
public interface ISafeAreaConfig
{
    /// <summary>Size of the interface that all its measures are made for, in virtual pixels.</summary>
    Vector2 ReferenceResolution { get; }
}
