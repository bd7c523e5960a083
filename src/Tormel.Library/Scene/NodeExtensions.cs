/*
 * Helpers for nodes and their behaviours: ending them, switching them on and off, moving them
 * between parents, and measuring or scaling them. The methods that end a node accept null, and
 * Null() also turns a node that is gone into null, so that ?. can be used on it. Methods for lists
 * work through a copy and empty the list afterwards. Place is the one spot that chooses between
 * local and world position, and the scaling tween uses it as well.
 */
using Tormel.Library.Maths;

namespace Tormel.Library.Scene;

/// <summary>
/// Removing nodes safely. A node counts as gone at once, so a later end and an end at once are the same here.
/// </summary>
public static class StageObjectExtensions
{
    public static void DestroyObject(this Node? node) => node?.Destroy();

    public static void DestroyObjectImmediate(this Node? node) => node?.Destroy();

    public static void SetAllActive(this IEnumerable<Node> nodes, bool isActive)
    {
        foreach (var node in nodes)
            node.Active = isActive;
    }

    /// <summary>
    /// Switches the whole node of each behaviour, not just the behaviour; SetAllEnabled does the
    /// latter.
    /// </summary>
    public static void SetAllSceneObjectsActive(
        this IEnumerable<Behaviour> behaviours,
        bool isActive
    ) => behaviours.Select(behaviour => behaviour.Node).SetAllActive(isActive);

    public static void SetAllEnabled(this IEnumerable<Behaviour> behaviours, bool isEnabled)
    {
        foreach (var behaviour in behaviours)
            behaviour.Enabled = isEnabled;
    }

    public static void SetEnabled(this IEnumerable<Behaviour> behaviours, bool isEnabled) =>
        behaviours.SetAllEnabled(isEnabled);
}

public static class StageEngineObjectExtensions
{
    public static void DestroyImmediate(this Node? node) => node?.Destroy();

    /// <summary>The node while it is there, else nothing: for <c>node.Null()?.Find("lid")</c>.</summary>
    public static Node? Null(this Node? node) => node is { IsAlive: true } ? node : null;
}

public static class SceneObjectExtensions
{
    public static void Unparent(this Node node, bool worldPositionStays = true) =>
        node.SetParent(null, worldPositionStays);

    public static void RemoveParentAndDestroySceneObject(this Node? node)
    {
        // A node that is null or already gone ends here, so calling this twice does no harm.
        if (node.Null() is not { } present)
            return;
        // Detached before it is destroyed, so the old parent has let go of it by the time its end
        // begins.
        present.Unparent();
        present.Destroy();
    }

    /// <summary>
    /// A behaviour of a derived type counts as found too, and of several the first in Behaviours is
    /// taken. A new one is added only when there is none.
    /// </summary>
    public static T GetOrAddComponent<T>(this Node node)
        where T : Behaviour, new() => node.Behaviours.OfType<T>().FirstOrDefault() ?? node.Add<T>();

    public static void SetActive(this IEnumerable<Node> nodes, bool isActive) =>
        nodes.SetAllActive(isActive);

    /// <summary>What its colliders cover of the ground, with those of its children.</summary>
    public static Rect GetBounds(this Node node)
    {
        var colliders = new List<BoxCollider>();
        node.CollectInChildren(colliders);
        return Maths.Vector2Extensions.GetBounds(colliders.SelectMany(FootprintOf));
    }

    /// <summary>With all that is in it.</summary>
    public static void SetLayerRecursive(this Node node, int layer)
    {
        node.Layer = layer;
        foreach (var child in node.Children)
            child.SetLayerRecursive(layer);
    }

    /// <summary>
    /// A node that is not an Element throws an InvalidCastException.
    /// </summary>
    public static Element GetRectTransform(this Node node) => (Element)node;

    public static Element GetRectTransform(this Behaviour behaviour) => (Element)behaviour.Node;

    /// <summary>
    /// The value of destroyImmediate makes no difference, as there is only one way to destroy a
    /// node here.
    /// </summary>
    public static void ClearAndDestroy(this List<Node> nodes, bool destroyImmediate = false)
    {
        // Goes through a copy, because whatever runs on Destroy may change the list, and that
        // would break off a loop over the list itself.
        foreach (var node in nodes.ToArray())
            node.Destroy();
        nodes.Clear();
    }

    /// <param name="destroySceneObjects">Their nodes go too.</param>
    public static void ClearAndDestroy<T>(
        this List<T> behaviours,
        bool destroySceneObjects = true,
        bool destroyImmediate = false
    )
        where T : Behaviour
    {
        foreach (var behaviour in behaviours.ToArray())
        {
            // Either the whole node goes, with all its other behaviours, or only this behaviour is
            // taken off it.
            if (destroySceneObjects)
                behaviour.Node.Destroy();
            else
                behaviour.Node.Remove(behaviour);
        }
        behaviours.Clear();
    }

    /// <summary>
    /// All eight corners are needed, because on a tilted node any of them can be the outermost one
    /// seen from above.
    /// </summary>
    static IEnumerable<Vector2> FootprintOf(BoxCollider collider)
    {
        for (var corner = 0; corner < 8; corner++)
        {
            // The three bits of corner pick a side on X, Y and Z: corner 5 is binary 101, which
            // gives (1, 0, 1) and, less a half, (0.5, -0.5, 0.5).
            var way = new Vector3(corner & 1, corner >> 1 & 1, corner >> 2) - new Vector3(0.5f);
            var place = collider.Node.ToWorld(collider.Center + way * collider.Size);
            // The ground is the plane of X and Z, so the height is dropped and Z becomes the Y of
            // the result.
            yield return new(place.X, place.Z);
        }
    }
}

public static class TransformExtensions
{
    /// <summary>The last one first.</summary>
    public static void DestroyChildren(this Node node)
    {
        // Counts down so that a child leaving the list doesn't shift the ones still to come.
        for (var i = node.Children.Count - 1; i >= 0; i--)
            node.Children[i].RemoveParentAndDestroySceneObject();
    }

    /// <summary>Takes over place, turn and size within the parent.</summary>
    public static void Set(this Node node, Node other)
    {
        node.LocalPosition = other.LocalPosition;
        node.LocalRotation = other.LocalRotation;
        node.LocalScale = other.LocalScale;
    }

    public static void Reset(this Node node)
    {
        node.LocalPosition = Vector3.Zero;
        node.LocalRotation = Quaternion.Identity;
        node.LocalScale = Vector3.One;
    }

    public static void SetParentAndReset(this Node node, Node parent)
    {
        node.SetParent(parent);
        // Comes after the change of parent, since the local values are meant to be zero within the
        // new one.
        node.Reset();
    }

    public static void LookAt(this Node node, CardinalDirection direction) =>
        node.Rotation = direction.ToRotationZ();

    /// <summary>Gives it another size about a point that stays where it is.</summary>
    public static void ScaleFromOrigin(
        this Node node,
        Vector3 origin,
        Vector3 newScale,
        bool isLocalSpace = true
    )
    {
        // Must be in the same space as origin, or their difference below would mean nothing.
        var place = isLocalSpace ? node.LocalPosition : node.Position;
        // What had no size has no distance that could grow with it.
        var factor = node.LocalScale.X == 0 ? 1 : newScale.X / node.LocalScale.X;
        // Set only after factor is reckoned from the old scale. From scale 2 to 4 the factor is 2,
        // so a node 3 away from the origin ends up 6 away.
        node.LocalScale = newScale;
        node.Place(origin + (place - origin) * factor, isLocalSpace);
    }

    /// <summary>
    /// Gives a new list, which stays as it is when children come or go; a child that isn't a T
    /// throws.
    /// </summary>
    public static List<T> GetChildren<T>(this T node)
        where T : Node => [.. node.Children.Cast<T>()];

    internal static void Place(this Node node, Vector3 place, bool isLocalSpace)
    {
        if (isLocalSpace)
            node.LocalPosition = place;
        else
            node.Position = place;
    }
}

/// <summary>
/// A mask has one bit for each layer: 6 is binary 110 and holds layers 1 and 2, but not 0. The
/// shift uses only the low five bits of the layer, so 32 reads as 0.
/// </summary>
public static class LayerMaskExtensions
{
    /// <summary>The last of the 32 layers is never in.</summary>
    public static bool ContainsLayer(this int mask, int layer) => (1 << layer & mask) > 0;
}
