namespace Tormel.Game.Ui.Look;

/// <summary>A surface that isn't white, so that texts on it need other colours.</summary>
public interface IGround
{
    Color Ink { get; }

    /// <summary>For what matters less.</summary>
    Color Ink2 { get; }
}
