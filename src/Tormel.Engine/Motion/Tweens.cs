using System.Numerics;
using Tormel.Engine.Maths;
using Tormel.Engine.Scene;

namespace Tormel.Engine.Motion;

/// <summary>The tweens of nodes and plain values; <c>s</c> is always the duration in seconds.</summary>
public static partial class Tweens
{
    public static Tween Move(Node node, Vector3 to, float s)
    {
        var from = to;
        return new(
            s,
            () => from = node.Position,
            t => node.Position = Vector3.Lerp(from, to, t),
            node
        );
    }

    public static Tween LocalMove(Node node, Vector3 to, float s)
    {
        var from = to;
        return new(
            s,
            () => from = node.LocalPosition,
            t => node.LocalPosition = Vector3.Lerp(from, to, t),
            node
        );
    }

    /// <summary>For an element the distance from where the layout puts it, else its place within its parent.</summary>
    public static Tween Offset(Node node, Vector3 to, float s)
    {
        var from = to;
        return new(
            s,
            () => from = node.LocalOffset,
            t => node.LocalOffset = Vector3.Lerp(from, to, t),
            node
        );
    }

    /// <summary>Turns to a rotation in the world, the short way round.</summary>
    public static Tween Rotate(Node node, Quaternion to, float s)
    {
        var from = to;
        return new(
            s,
            () => from = node.Rotation,
            t => node.Rotation = Quaternion.Slerp(from, to, t),
            node
        );
    }

    /// <summary>Turns to a rotation within its parent, the short way round.</summary>
    public static Tween LocalRotate(Node node, Quaternion to, float s)
    {
        var from = to;
        return new(
            s,
            () => from = node.LocalRotation,
            t => node.LocalRotation = Quaternion.Slerp(from, to, t),
            node
        );
    }

    /// <summary>Turns by Euler degrees about the node's own axes, full turns included.</summary>
    public static Tween RotateByLocal(Node node, Vector3 degrees, float s)
    {
        var from = Quaternion.Identity;
        return new(
            s,
            () => from = node.LocalRotation,
            t => node.LocalRotation = from * Rotations.FromEuler(degrees * t),
            node
        );
    }

    public static Tween Scale(Node node, Vector3 to, float s)
    {
        var from = to;
        return new(
            s,
            () => from = node.LocalScale,
            t => node.LocalScale = Vector3.Lerp(from, to, t),
            node
        );
    }

    public static Tween Scale(Node node, float to, float s) => Scale(node, new Vector3(to), s);

    public static Tween Alpha(IFade target, float to, float s)
    {
        var from = to;
        return new(
            s,
            () => from = target.Alpha,
            t => target.Alpha = float.Lerp(from, to, t),
            target as Node ?? (target as Behaviour)?.Node
        );
    }

    public static Tween Float(float from, float to, float s, Action<float> set) =>
        new(s, static () => { }, t => set(float.Lerp(from, to, t)));

    public static Tween Float(Func<float> get, float to, float s, Action<float> set)
    {
        var from = to;
        return new(s, () => from = get(), t => set(float.Lerp(from, to, t)));
    }

    /// <summary>
    /// Knocks the node out of its place and lets it swing back. <paramref name="vibrato"/> = swings a second;
    /// <paramref name="elasticity"/> = how far it swings beyond its place, 0 to 1.
    /// </summary>
    public static Tween PunchPosition(
        Node node,
        Vector3 by,
        float s,
        int vibrato = 10,
        float elasticity = 1
    ) => Punch(node, by, s, vibrato, elasticity, way => node.LocalOffset += way);

    /// <summary>Blows the node up by a size and lets it swing back.</summary>
    public static Tween PunchScale(
        Node node,
        Vector3 by,
        float s,
        int vibrato = 10,
        float elasticity = 1
    ) => Punch(node, by, s, vibrato, elasticity, growth => node.LocalScale += growth);

    /// <param name="add">Adds to the value, so that blows which come in quick turn don't take each other's for its rest.</param>
    static Tween Punch(
        Node node,
        Vector3 by,
        float s,
        int vibrato,
        float elasticity,
        Action<Vector3> add
    )
    {
        var added = Vector3.Zero;
        var count = Swings.Count(s, vibrato);
        return new Tween(s, static () => { }, Apply, node).By(Ease.Linear);

        void Apply(float t)
        {
            var swing = by * Swings.Punch(t, count, elasticity);
            add(swing - added);
            added = swing;
        }
    }

    /// <summary>
    /// Throws the node from side to side. <paramref name="vibrato"/> = swings a second;
    /// <paramref name="randomness"/> = degrees by which a swing may leave the line, 0 to 180;
    /// <paramref name="fade"/> lets it die away.
    /// </summary>
    public static Tween ShakePosition(
        Node node,
        float s,
        Vector3 strength,
        int vibrato = 10,
        float randomness = 90,
        bool fade = true
    )
    {
        var added = Vector3.Zero;
        return Shake(node, s, vibrato, randomness, fade, swing =>
        {
            node.LocalOffset += swing * strength - added;
            added = swing * strength;
        });
    }

    /// <summary>As <see cref="ShakePosition"/>, with the strength in degrees about each axis.</summary>
    public static Tween ShakeRotation(
        Node node,
        float s,
        Vector3 strength,
        int vibrato = 10,
        float randomness = 90,
        bool fade = true
    )
    {
        var added = Quaternion.Identity;
        return Shake(node, s, vibrato, randomness, fade, swing =>
        {
            var turn = Rotations.FromEuler(swing * strength);
            node.LocalRotation *= Quaternion.Conjugate(added) * turn;
            added = turn;
        });
    }

    static Tween Shake(
        Node node,
        float s,
        int vibrato,
        float randomness,
        bool fade,
        Action<Vector3> swingTo
    )
    {
        var seed = 0;
        var count = Swings.Count(s, vibrato);
        return new Tween(
            s,
            () => seed = Host.Current.Animator.NextSeed(),
            t => swingTo(Swings.Shake(t, count, randomness, fade, seed)),
            node
        ).By(Ease.Linear);
    }
}
