namespace Tormel.Game.Ui.Celebration;

/// <summary>What flies up instead of strips of paper.</summary>
/// <param name="Shapes">Outlines about the origin, some 30 wide, in the notation of SVG paths.</param>
public sealed record ConfettiLook(string[] Shapes, Color[] Colors);
