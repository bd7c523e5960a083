namespace Tormel.Library.Scene;

/// <summary>Two points that a node carries.</summary>
public sealed class Line : Behaviour
{
    public Vector3 P0 { get; set; }

    public Vector3 P1 { get; set; } = new(1, 1, 0);
}
