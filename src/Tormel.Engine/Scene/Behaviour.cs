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

    public Node Node { get; internal set; } = null!;

    public bool IsAlive => Node is { IsAlive: true };

    public bool Enabled
    {
        get => enabled;
        set
        {
            enabled = value;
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

    internal void Refresh()
    {
        var active = Node.ActiveInHierarchy && Node.IsAlive;
        if (active && !created)
        {
            created = true;
            OnCreate();
        }
        var run = active && enabled;
        if (run == running)
            return;
        running = run;
        if (run)
        {
            Node.Tree?.Running.Add(this);
            OnEnable();
        }
        else
        {
            Node.Tree?.Running.Remove(this);
            OnDisable();
        }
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
        if (running)
        {
            running = false;
            Node.Tree?.Running.Remove(this);
            OnDisable();
        }
        if (created)
            OnDestroy();
    }
}
