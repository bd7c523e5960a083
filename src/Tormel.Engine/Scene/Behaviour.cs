namespace Tormel.Engine.Scene;

/// <summary>
/// Something a node can do. Hooks run in this order: created (when the node is first active), enabled, started
/// (before the first update), updated in every step, disabled, destroyed.
/// </summary>
public abstract class Behaviour
{
    bool enabled = true;
    bool created;
    bool running;
    bool started;

    public Node Node { get; private set; } = null!;

    public bool IsAlive { get; private set; } = true;

    /// <summary>Its place in the list of those that work in each step.</summary>
    internal int UpdateIndex { get; set; } = -1;

    public bool Enabled
    {
        get => enabled;
        set
        {
            enabled = value;
            if (Node != null)
                Refresh();
        }
    }

    protected virtual void OnCreate() { }

    protected virtual void OnEnable() { }

    protected virtual void OnStart() { }

    protected virtual void OnUpdate() { }

    protected virtual void OnLateUpdate() { }

    protected virtual void OnDisable() { }

    protected virtual void OnDestroy() { }

    internal void Join(Node node)
    {
        if (Node != null)
            throw new InvalidOperationException($"{GetType().Name} already belongs to {Node}.");
        Node = node;
        IsAlive = node.IsAlive;
    }

    /// <summary>Calls the hooks that are due after a change of the node or of <see cref="Enabled"/>.</summary>
    internal void Refresh()
    {
        if (Node.ActiveInHierarchy && IsAlive && !created)
        {
            created = true;
            Call(static behaviour => behaviour.OnCreate());
        }
        // Asked again, since the hook may have switched the node off.
        var run = Node.ActiveInHierarchy && IsAlive && enabled;
        if (run == running)
            return;
        running = run;
        if (run)
        {
            Node.Tree!.Updates.Add(this);
            Call(static behaviour => behaviour.OnEnable());
        }
        else
            Stop();
    }

    internal void Update()
    {
        if (!running)
            return;
        if (!started)
        {
            started = true;
            OnStart();
        }
        if (running)
            OnUpdate();
    }

    internal void LateUpdate()
    {
        if (running && started)
            OnLateUpdate();
    }

    internal void Destroy()
    {
        if (!IsAlive)
            return;
        IsAlive = false;
        if (running)
        {
            running = false;
            Stop();
        }
        if (created)
            Call(static behaviour => behaviour.OnDestroy());
    }

    void Stop()
    {
        Node.Tree!.Updates.Remove(this);
        Call(static behaviour => behaviour.OnDisable());
    }

    /// <summary>A hook that fails must not keep the others from theirs: half a popup would stay on the screen.</summary>
    void Call(Action<Behaviour> hook)
    {
        try
        {
            hook(this);
        }
        catch (Exception error)
        {
            Node.Tree!.OnError(error);
        }
    }
}
