namespace Tormel.Library;

/// <summary>A thing that the program has once, made when it is first asked for. Nothing is told when it ends.</summary>
public abstract class GenericSingleton<T>
    where T : GenericSingleton<T>, new()
{
    static T? instance;

    static GenericSingleton() => Statics.OnReset(static () => instance = null);

    public static T Instance => instance ??= new();
}

/// <summary>A behaviour that a scene has once: the one that stands there, or a new one on a node of its own.</summary>
public abstract class SingletonBehaviour<T> : Behaviour
    where T : SingletonBehaviour<T>, new()
{
    static T? instance;

    static SingletonBehaviour() => Statics.OnReset(GenericStaticReload);

    protected bool IsInitialized { get; private set; }

    public static T Instance
    {
        get
        {
            if (instance is { IsAlive: true })
                return instance;
            instance = Find() ?? Make();
            if (!instance.IsInitialized)
                instance.InitializeSingleton();
            return instance;
        }
    }

    protected static void GenericStaticReload() => instance = null;

    protected virtual void InitializeSingleton() => IsInitialized = true;

    protected override void OnCreate()
    {
        if (instance is { IsAlive: true } && instance != this)
        {
            Log.Warn(
                $"There already exists a {GetType().Name} in this scene. This instance ({Node.Name}) will be deleted."
            );
            Node.Remove(this);
            return;
        }
        instance = (T)this;
        if (!IsInitialized)
            InitializeSingleton();
    }

    static T? Find() =>
        Host
            .Current.Scene.Roots.Select(root => root.GetInChildren<T>())
            .FirstOrDefault(found => found != null);

    static T Make()
    {
        var node = new Node(typeof(T).Name);
        Host.Current.Scene.Add(node);
        return node.Add<T>();
    }
}

/// <summary>There is one scene for the whole run of the game, so this one lives as long as it.</summary>
public abstract class PersistentSingletonBehaviour<T> : SingletonBehaviour<T>
    where T : PersistentSingletonBehaviour<T>, new();
