/*
 * Finds the solution's folder by climbing up from the running program, and runs other programs to
 * their end, handing back their standard output.
 */
using System.Diagnostics;

namespace Tormel.Bench;

/// <summary>The folder that the benchmark was built in, and the programs that it needs there.</summary>
static class Repository
{
    /// <summary>
    /// Searched for once, when the class is first used; a failure there surfaces as a
    /// TypeInitializationException.
    /// </summary>
    public static string Root { get; } = FindRoot();

    /// <summary>Answers with what the program printed.</summary>
    public static string Run(string folder, string program, string arguments)
    {
        var start = new ProcessStartInfo(program, arguments)
        {
            WorkingDirectory = folder,
            RedirectStandardOutput = true,
        };
        using var process = Process.Start(start)!;
        // Read before waiting: a program that fills the pipe would otherwise block, and the wait
        // would never end.
        var output = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        if (process.ExitCode != 0)
            throw new InvalidOperationException($"{program} {arguments} failed:\n{output}");
        return output;
    }

    static string FindRoot()
    {
        var folder = new DirectoryInfo(System.AppContext.BaseDirectory);
        // Parent is null above the file system's root, which ends the climb with the exception.
        while (!File.Exists(Path.Combine(folder.FullName, "Tormel.slnx")))
            folder = folder.Parent
                ?? throw new DirectoryNotFoundException("Start the benchmark in its solution.");
        return folder.FullName;
    }
}
