namespace Tormel.Game.Builder.Boosts;

/// <summary>All helpers there are while the builder is open.</summary>
public static class Helpers
{
    static readonly List<Helper> all = [];

    static Helpers() => Statics.OnReset(all.Clear);

    public static IReadOnlyList<Helper> All => all;

    public static bool IsAnyRunning => all.Exists(static helper => helper.IsRunning);

    public static Helper Named(string id) => all.Find(helper => helper.Id == id)!;

    internal static void Add(Helper helper) => all.Add(helper);

    internal static void Remove(Helper helper) => all.Remove(helper);
}
