using Tormel.Engine.Maths;

namespace Tormel.Engine.Scene;

/// <summary>A picture on a surface and the colour that it is tinted with.</summary>
public sealed record Material(string Name, Color Color);
