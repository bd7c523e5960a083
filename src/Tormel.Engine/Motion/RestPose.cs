using System.Numerics;
using Tormel.Engine.Scene;

namespace Tormel.Engine.Motion;

/// <summary>
/// Where a node stands when nothing animates it. It is measured when the first animation begins and shared by those
/// that begin meanwhile, so that none takes a half-way place for the resting one.
/// </summary>
public sealed class RestPose : Behaviour
{
    readonly HashSet<object> users = [];

    public Vector3 Offset { get; private set; }
    public Quaternion Rotation { get; private set; }
    public Vector3 Scale { get; private set; }

    /// <summary>The same user may ask again: an animation that starts anew before it came to its end.</summary>
    public static RestPose Hold(Node node, object user)
    {
        if (node.Get<RestPose>() is not { } pose)
        {
            pose = node.Add<RestPose>();
            (pose.Offset, pose.Rotation, pose.Scale) = (
                node.LocalOffset,
                node.LocalRotation,
                node.LocalScale
            );
        }
        pose.users.Add(user);
        return pose;
    }

    /// <summary>The user has brought the node back.</summary>
    public void Release(object user)
    {
        if (users.Remove(user) && users.Count == 0)
            Node.Remove(this);
    }

    public void Restore()
    {
        Node.LocalOffset = Offset;
        Node.LocalRotation = Rotation;
        Node.LocalScale = Scale;
    }
}
