/*
 * Writes the tree of systems to a text file, once for each of the four phases. The public Print
 * passes along a function that picks the list of a phase; the private overloads write a heading
 * and then walk down the tree, one tab deeper for each level.
 */
namespace Tormel.Game.Base.Systems;

/// <summary>Writes down in which order systems run, for whoever looks for the one that came too late.</summary>
public static class AppSystemsSpy
{
    public static void Print(Feature systems, string path)
    {
        using (var file = new StreamWriter(path))
        {
            Print(file, "Initialize", systems, list => list.InitializeSystems);
            Print(file, "Execute", systems, list => list.ExecuteSystems);
            Print(file, "Cleanup", systems, list => list.CleanupSystems);
            Print(file, "TearDown", systems, list => list.TearDownSystems);
        }
        // Logged after the using block, when the file is closed and complete.
        Log.Info("See result in " + path);
    }

    static void Print(
        StreamWriter file,
        string phase,
        Feature systems,
        Func<Entities.Systems, IReadOnlyList<ISystem>> members
    )
    {
        file.WriteLine($"{phase} Systems order:");
        Print(file, systems, members, depth: 0);
    }

    static void Print(
        StreamWriter file,
        ISystem system,
        Func<Entities.Systems, IReadOnlyList<ISystem>> members,
        int depth
    )
    {
        // A system that isn't a list has no children, which ends the recursion. A list with two of
        // them ends its line in ", children count: 2".
        var children = system is Entities.Systems list ? members(list) : [];
        file.Write(new string('\t', depth) + system);
        file.WriteLine(children.Count > 0 ? $", children count: {children.Count}" : "");
        foreach (var child in children)
            Print(file, child, members, depth + 1);
    }
}
