/*
 * Times builds of the solution in a temporary clone: a clean one, two with nothing changed, and
 * one after a line was added to a source file. The order matters: the restore comes first because
 * the builds skip it, and the floor is taken after the clean build and before the edit. The clone
 * is deleted even if a step fails.
 */
using System.Diagnostics;

namespace Tormel.Bench;

/// <summary>How long a developer waits for the compiler.</summary>
sealed class BuildTime : ISection
{
    const string EditedFile = "src/Tormel.Game/Base/Systems/AppSystems.cs";

    public string Name => "Build time";

    public string Floor => "a build in which nothing has changed";

    public string Rest => "six projects that wait for one another, and the generators";

    public void Run(Report report)
    {
        var root = Folders.Root;
        var copy = Directory.CreateTempSubdirectory("tormel-build-").FullName;
        try
        {
            // In a copy of what is committed, so that nobody's files are touched.
            Run(root, "git", $"clone --quiet . \"{copy}\"");
            Run(copy, "dotnet", "restore Tormel.slnx");
            var clean = Build(copy);
            // The better of two, so that one disturbed build does not raise the floor.
            var floor = Math.Min(Build(copy), Build(copy));
            // A comment is enough to make the file newer than what was built from it.
            File.AppendAllText(Path.Combine(copy, EditedFile), "// Edited.\n");
            report.Figure("clean build of the whole solution", clean, "s", floor);
            report.Figure("build after editing one system", Build(copy), "s", floor);
        }
        finally
        {
            Directory.Delete(copy, recursive: true);
        }
    }

    static double Build(string folder)
    {
        var watch = Stopwatch.StartNew();
        Run(folder, "dotnet", "build Tormel.slnx --no-restore -v quiet");
        return watch.Elapsed.TotalSeconds;
    }

    static void Run(string folder, string program, string arguments)
    {
        var start = new ProcessStartInfo(program, arguments)
        {
            WorkingDirectory = folder,
            RedirectStandardOutput = true,
        };
        using var process = Process.Start(start)!;
        // Read before waiting: a program that fills the pipe would otherwise stop, and the wait
        // would not end.
        var output = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        // A failed build must not pass for a quick one.
        if (process.ExitCode != 0)
            throw new InvalidOperationException($"{program} {arguments} failed:\n{output}");
    }
}
