using System.Diagnostics;
using System.Globalization;

namespace Tormel.Tests;

/// <summary>This very program, started beside the test to be killed in the middle of its work.</summary>
static class KilledProgram
{
    /// <summary>Tells the test what has been reached just now.</summary>
    public static void Tell(params int[] numbers) =>
        Console.WriteLine($"{Stopwatch.GetTimestamp()} {string.Join(' ', numbers)}");

    /// <summary>Answers with all that was told, and when.</summary>
    /// <param name="milliseconds">Time from the first thing told to the kill.</param>
    public static List<(long Time, int[] Numbers)> Run(string work, string folder, int milliseconds)
    {
        var program = typeof(KilledProgram).Assembly.Location;
        using var process = Process.Start(
            new ProcessStartInfo("dotnet", [program, work, folder])
            {
                RedirectStandardOutput = true,
            }
        )!;
        var lines = new List<string> { process.StandardOutput.ReadLine()! };
        Thread.Sleep(milliseconds);
        process.Kill();
        while (process.StandardOutput.ReadLine() is { } line)
            lines.Add(line);
        process.WaitForExit();
        // The last line may be cut off.
        return [.. lines.SkipLast(1).Select(Read)];
    }

    static (long, int[]) Read(string line)
    {
        var parts = line.Split(' ');
        return (
            long.Parse(parts[0], CultureInfo.InvariantCulture),
            [.. parts.Skip(1).Select(number => int.Parse(number, CultureInfo.InvariantCulture))]
        );
    }
}
