using Tormel.Engine.Scene;

namespace Tormel.Engine.Assets;

/// <summary>
/// Everything that is made by name. A feature names each of its things in one line:
/// <c>Assets.Add("Block", () => new BlockView());</c>
/// </summary>
public static class Assets
{
    static readonly Dictionary<string, AssetEntry> entries = [];

    static Assets() => Statics.OnReset(entries.Clear);

    /// <summary>A later thing of the same name takes the place of the earlier one.</summary>
    public static void Add<T>(string name, Func<T> make, params string[] labels)
        where T : class => entries[name] = new(name, make, labels);

    public static bool Has(string name) => entries.ContainsKey(name);

    /// <summary>A new node, under a parent or beside the roots of the scene.</summary>
    public static Node Instantiate(string name, Node? parent = null) =>
        Instantiate<Node>(name, parent);

    public static T Instantiate<T>(string name, Node? parent = null)
        where T : Node
    {
        var node = Get(name).Make<T>();
        node.Name = name;
        if (parent != null)
            node.SetParent(parent, keepWorld: false);
        else
            Host.Current.Scene.Add(node);
        return node;
    }

    /// <summary>A new thing of that name.</summary>
    public static T Make<T>(string name)
        where T : class => Get(name).Make<T>();

    /// <summary>The one thing of that name, shared by all who ask, made at the first call.</summary>
    public static T Load<T>(string address)
        where T : class => Get(address).Share<T>();

    /// <summary>As <see cref="Load{T}"/>, or null when nothing has that name.</summary>
    public static T? Find<T>(string address)
        where T : class => Has(address) ? Load<T>(address) : null;

    /// <summary>Everything that carries a label, in the order in which it was added.</summary>
    public static IReadOnlyList<T> LoadAll<T>(string label)
        where T : class =>
        [
            .. entries
                .Values.Where(entry => entry.Labels.Contains(label))
                .Select(entry => entry.Share<T>()),
        ];

    /// <summary>Loads a thing that is dear to keep: it is let go when the last of its handles is released.</summary>
    public static T LoadAssetReference<T>(AssetReference reference, out AssetHandle handle)
        where T : class => LoadAssetReference<T>(reference.Name, out handle);

    public static T LoadAssetReference<T>(string address, out AssetHandle handle)
        where T : class
    {
        var entry = Get(address);
        var asset = entry.Share<T>();
        handle = new(entry);
        return asset;
    }

    /// <summary>Lets go of all shared things that nobody holds; they are made anew when asked for.</summary>
    public static void ClearCaches()
    {
        foreach (var entry in entries.Values)
            entry.LetGoIfFree();
    }

    static AssetEntry Get(string name) =>
        entries.TryGetValue(name, out var entry)
            ? entry
            : throw new KeyNotFoundException($"Nothing is called \"{name}\".");
}
