namespace Tormel.Game.Ui.Views;

/// <summary>Makes views by their names. The list is generated from `[ViewAsset]`.</summary>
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

    /// <summary>A new view of a class, for an entity that doesn't ask by name.</summary>
    public static T Make<T>(string name)
        where T : StageView, new() => Prepare(new T(), name);

    static T Prepare<T>(T view, string name)
        where T : StageView
    {
        view.MakeNode(name);
        return view;
    }
}
