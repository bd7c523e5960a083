/*
 * Makes tweens that place a node on a Bezier curve, in the world or within its parent, by handing
 * Along a function from eased share to position.
 */
using System.Numerics;
using Tormel.Engine.Maths;
using Tormel.Engine.Scene;

namespace Tormel.Engine.Motion;

/// <summary>Ways along a curve: from the first point to the last, drawn towards those between.</summary>
public static partial class Tweens
{
    /// <summary>
    /// The curve begins at p0, not where the node stands, so a node elsewhere jumps onto it.
    /// </summary>
    public static Tween BezierMove(Node node, Vector3 p0, Vector3 p1, Vector3 p2, float s) =>
        Along(node, s, t => node.Position = BezierMath.GetPoint(p0, p1, p2, t));

    public static Tween BezierMove(
        Node node,
        Vector3 p0,
        Vector3 p1,
        Vector3 p2,
        Vector3 p3,
        float s
    ) => Along(node, s, t => node.Position = BezierMath.GetPoint(p0, p1, p2, p3, t));

    /// <summary>
    /// The points lie within the parent, so the path moves along with it.
    /// </summary>
    public static Tween LocalBezierMove(Node node, Vector3 p0, Vector3 p1, Vector3 p2, float s) =>
        Along(node, s, t => node.LocalPosition = BezierMath.GetPoint(p0, p1, p2, t));

    public static Tween LocalBezierMove(
        Node node,
        Vector3 p0,
        Vector3 p1,
        Vector3 p2,
        Vector3 p3,
        float s
    ) => Along(node, s, t => node.LocalPosition = BezierMath.GetPoint(p0, p1, p2, p3, t));

    /// <summary>
    /// No start value is read, so begin is empty; passing the node ends the placing once it is
    /// gone.
    /// </summary>
    static Tween Along(Node node, float s, Action<float> place) =>
        new(s, static () => { }, place, node);
}
