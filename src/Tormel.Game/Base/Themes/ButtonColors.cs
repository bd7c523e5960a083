namespace Tormel.Game.Base.Themes;

/// <summary>
/// A button or tile: its face runs from <see cref="Top"/> to <see cref="Face"/> and stands on its lip.
/// </summary>
/// <param name="Highlight">How clearly the bright line along the upper edge shows, from 0 to 1.</param>
public sealed record ButtonColors(
    Color Top,
    Color Face,
    Color Lip,
    Color Text,
    float Highlight = 0.47f
);
