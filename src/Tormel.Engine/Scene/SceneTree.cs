using System.Numerics;

namespace Tormel.Engine.Scene;

/// <summary>All nodes that are in the game, and the behaviours that run in each step.</summary>
public sealed class SceneTree(Action<Exception> onError)
{
    public IReadOnlyList<Node> Roots => RootList;

    /// <summary>What the renderer draws.</summary>
    public HashSet<ModelRenderer> Models { get; } = [];
    public HashSet<TrailRenderer> Trails { get; } = [];
    public Colliders Colliders { get; } = new();

    /// <summary>The camera that sees the level.</summary>
    public SceneCamera? MainCamera { get; set; }

    /// <summary>What is behind the scene and lights it: a name in `content/themes/skies/`.</summary>
    public string Sky { get; set; } = "light";

    /// <summary>False while something else covers the scene: then only its sky is drawn.</summary>
    public bool ShowsModels { get; set; } = true;

    /// <summary>What glowing surfaces shine with, and what flares up besides.</summary>
    public Glow Glow { get; set; }
    public Glow Echo { get; set; }

    public SceneLight Light { get; set; } = new();

    /// <summary>
    /// Distances from the camera between which things get lost in the mist, which lies behind the pile; none at 0.
    /// </summary>
    public (float Start, float End) Mist { get; set; }

    /// <summary>How fast things that fall get faster, in cells a second each second.</summary>
    public Vector3 Gravity { get; set; }

    /// <summary>The same on boards that are drawn flat, where a cell is as wide as 100 pixels.</summary>
    public Vector2 Gravity2D { get; set; }

    /// <summary>The node whose axes the cells of the pile follow; null = those of the world.</summary>
    public Node? Pile { get; set; }

    internal List<Node> RootList { get; } = [];
    internal Action<Exception> OnError { get; } = onError;
    internal UpdateList Updates { get; } = new();

    public void Add(Node root)
    {
        if (root.Tree == this)
            return;
        if (root.Parent != null || root.Tree != null)
            throw new ArgumentException($"{root} already hangs somewhere else.", nameof(root));
        RootList.Add(root);
        root.EnterTree(this);
        root.RefreshActive();
    }

    public Node Create(string name)
    {
        var node = new Node(name);
        Add(node);
        return node;
    }

    internal void Update() => Updates.Run(late: false, OnError);

    internal void LateUpdate() => Updates.Run(late: true, OnError);
}
