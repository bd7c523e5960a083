namespace Tormel.Engine.Scene;

/// <summary>All nodes that are in the game, and the behaviours that run in each step.</summary>
public sealed class SceneTree
{
    readonly List<Behaviour> pass = [];

    public List<Node> Roots { get; } = [];

    /// <summary>What the renderer draws.</summary>
    public HashSet<ModelRenderer> Models { get; } = [];
    public HashSet<TrailRenderer> Trails { get; } = [];
    public Colliders Colliders { get; } = new();

    /// <summary>The camera that sees the level.</summary>
    public SceneCamera? MainCamera { get; set; }

    /// <summary>What is behind the scene and lights it: a name in `content/themes/skies/`.</summary>
    public string Sky { get; set; } = "light";

    /// <summary>The node whose axes the cells of the pile follow; null = those of the world.</summary>
    public Node? Pile { get; set; }

    internal List<Behaviour> Running { get; } = [];

    public void Add(Node root)
    {
        Roots.Add(root);
        root.EnterTree(this);
        root.RefreshBehaviours();
    }

    public Node Create(string name)
    {
        var node = new Node(name);
        Add(node);
        return node;
    }

    public void Update(Action<Exception> onError) =>
        Pass(static behaviour => behaviour.Update(), onError);

    public void LateUpdate(Action<Exception> onError) =>
        Pass(static behaviour => behaviour.LateUpdate(), onError);

    void Pass(Action<Behaviour> step, Action<Exception> onError)
    {
        pass.Clear();
        pass.AddRange(Running);
        foreach (var behaviour in pass)
        {
            try
            {
                step(behaviour);
            }
            catch (Exception error)
            {
                onError(error);
            }
        }
    }
}
