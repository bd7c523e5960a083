using System.Diagnostics;
using System.Globalization;
using System.Text.RegularExpressions;
using Raylib_cs;
using Tormel.Desktop.Window;

namespace Tormel.Bench.Window;

/// <summary>How long a player waits, from the start of the process, beside a program that only opens a window.</summary>
sealed partial class Starting : ISection
{
    /// <summary>Starts this program as the floor: an empty window, and nothing after it.</summary>
    public const string EmptyWindow = "--empty-window";

    const int Starts = 5;

    public string Name => "Starting the game";

    public void Run(Report report)
    {
        var folder = Directory.CreateTempSubdirectory("tormel-start-").FullName;
        try
        {
            // The first start builds the game if need be.
            StartGame(folder);
            var starts = Enumerable.Range(0, Starts).Select(_ => StartGame(folder)).ToArray();
            var floor = Enumerable.Range(0, Starts).Min(_ => StartEmptyWindow());
            report.Figure("first picture", starts.Min(s => s.Picture), "ms", floor);
            report.Figure("ready to play", starts.Min(s => s.Ready), "ms", floor);
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    /// <summary>Opens a window, clears it and says how long that took.</summary>
    public static void OpenEmptyWindow()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.InitWindow(1280, 800, "");
        Rlgl.ClearScreenBuffers();
        Raylib.SwapScreenBuffer();
        Console.WriteLine(
            StartTimes.Passed.TotalMilliseconds.ToString(CultureInfo.InvariantCulture)
        );
        Raylib.CloseWindow();
    }

    static (double Picture, double Ready) StartGame(string folder)
    {
        _ = Output("./play", "--data", folder, "--seconds", "4");
        var log = File.ReadAllText(Path.Combine(folder, "log.txt"));
        return (Time(log, "First picture"), Time(log, "Ready to play"));
    }

    static double StartEmptyWindow() =>
        double.Parse(Output(Environment.ProcessPath!, EmptyWindow), CultureInfo.InvariantCulture);

    static double Time(string log, string what) =>
        Times().Matches(log).FirstOrDefault(m => m.Groups[1].Value == what) is { } found
            ? double.Parse(found.Groups[2].Value, CultureInfo.InvariantCulture)
            : throw new InvalidDataException($"The game's log doesn't say when: {what}.");

    static string Output(string program, params string[] arguments)
    {
        var start = new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true };
        using var process = Process.Start(start)!;
        var output = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return process.ExitCode == 0
            ? output
            : throw new InvalidOperationException($"{program} ended with {process.ExitCode}.");
    }

    [GeneratedRegex(@"([A-Z][a-z ]+) after (\d+) ms")]
    private static partial Regex Times();
}
