namespace Tormel.Game.Ui.Look;

/// <summary>A surface that texts stand on and take their colours from. It is white unless it says otherwise.</summary>
public interface IGround
{
    Color Ink => Configs.Theme.Ink;

    /// <summary>For what matters less.</summary>
    Color Ink2 => Configs.Theme.Ink2;
}
