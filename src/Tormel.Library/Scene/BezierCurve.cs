namespace Tormel.Library.Scene;

/// <summary>One curve that moves and turns with its node.</summary>
public sealed class BezierCurve : Behaviour
{
    /// <summary>Pieces in which tools draw it.</summary>
    public int LineSteps { get; set; } = 10;

    public Vector3[] Points { get; set; } =
    [new(0, 0, 0), new(1, 1, 0), new(2, 1, 0), new(3, 0, 0)];

    public Vector3 GetPoint(float t) =>
        Node.ToWorld(Maths.Bezier.GetPoint(Points[0], Points[1], Points[2], Points[3], t));

    public Vector3 GetTangent(float t) =>
        Node.ToWorld(Maths.Bezier.GetTangent(Points[0], Points[1], Points[2], Points[3], t))
        - Node.Position;
}
