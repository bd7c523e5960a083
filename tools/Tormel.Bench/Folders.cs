/*
 * Finds the content beside the program, and the solution by climbing from the program's folder
 * until one holds Tormel.slnx; above the topmost folder it throws.
 */
namespace Tormel.Bench;

static class Folders
{
    public static string Content => Path.Combine(System.AppContext.BaseDirectory, "content");

    /// <summary>That of the solution.</summary>
    public static string Root
    {
        get
        {
            var folder = new DirectoryInfo(System.AppContext.BaseDirectory);
            while (!File.Exists(Path.Combine(folder.FullName, "Tormel.slnx")))
                folder = folder.Parent
                    ?? throw new DirectoryNotFoundException("Start the benchmark in its solution.");
            return folder.FullName;
        }
    }
}
