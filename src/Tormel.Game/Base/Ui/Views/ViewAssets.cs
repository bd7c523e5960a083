using System.Reflection;

namespace Tormel.Game.Base.Ui.Views;

/// <summary>
/// Makes views by their names. The list is generated from `[ViewAsset]`; a screen or popup that nobody opens by a name needs
/// none.
/// </summary>
public static partial class ViewAssets
{
    public static bool Exists(string name) => views.ContainsKey(name);

    /// <summary>A new view with a node of its own that is in no scene yet; null for an unknown name.</summary>
    public static StageView? Make(string name)
    {
        if (!views.TryGetValue(name, out var make))
            return null;
        return Prepare(make(), name);
    }

    /// <summary>What a screen or popup is called: its own name if it has one, or that of its class.</summary>
    public static string NameOf<T>()
        where T : StageView, new()
    {
        if (Known<T>.Name is { } known)
            return known;
        var name = typeof(T).GetCustomAttributes<ViewAssetAttribute>().FirstOrDefault()?.Name;
        if (name == null)
        {
            name = Exists(typeof(T).Name) ? typeof(T).FullName! : typeof(T).Name;
            views.Add(name, static () => new T());
        }
        return Known<T>.Name = name;
    }

    /// <summary>A new view of a class, for an entity that doesn't ask by name.</summary>
    public static T Make<T>(string name)
        where T : StageView, new() => Prepare(new T(), name);

    static class Known<T>
    {
        public static string? Name { get; set; }
    }

    static T Prepare<T>(T view, string name)
        where T : StageView
    {
        view.MakeNode(name);
        return view;
    }
}
