/*
 * Measures how long the game takes from its start to several moments that it writes into its log,
 * beside this same program opening an empty window. Run starts the two in turns, collects logs and
 * floors, and reports the best of each. The empty window is a second process: StartEmptyWindow
 * starts it with EmptyWindow as its argument, Program hands that to OpenEmptyWindow, and the
 * number printed there is parsed here. MillisecondsOfFall plays the first level without a window,
 * to tell the falling of the blocks from real waiting.
 */
using System.Diagnostics;
using System.Globalization;
using System.Text.RegularExpressions;
using Raylib_cs;
using Tormel.Desktop.Window;
using Tormel.Engine;
using Tormel.Engine.Storage;
using Tormel.Game.Main;

namespace Tormel.Bench.Window;

/// <summary>How long a player waits, from the start of the process, beside a program that only opens a window.</summary>
sealed partial class Starting : ISection
{
    /// <summary>Starts this program as the floor: an empty window, and nothing after it.</summary>
    public const string EmptyWindow = "--empty-window";

    /// <summary>
    /// Counted starts of each kind; the one that may build the game comes on top.
    /// </summary>
    const int Starts = 5;

    public string Name => "Starting the game";

    public string Floor => "a program that opens an empty window with the same libraries";

    public string Rest =>
        "until the first picture shaders and fonts; then the start-up steps, the world with its systems and the "
        + "first drawing of a pile; at last the blocks fall into place, which is meant to be seen";

    public void Run(Report report)
    {
        var folder = Directory.CreateTempSubdirectory("tormel-start-").FullName;
        try
        {
            // The first start builds the game if need be.
            StartGame(folder);
            var (logs, floors) = (new List<string>(), new List<double>());
            // In turns, so that a busy machine slows down both alike.
            for (var i = 0; i < Starts; i++)
            {
                logs.Add(StartGame(folder));
                floors.Add(StartEmptyWindow());
            }
            var floor = floors.Min();
            // Each moment takes its least time from all logs, so the three figures can come from
            // different starts.
            foreach (var moment in new[] { "First picture", "Level shown", "Level takes taps" })
                report.Figure(moment, logs.Min(log => TimeOf(log, moment)), "ms", floor);
            report.Figure(
                "  without the time in which the blocks fall",
                logs.Min(log => TimeOf(log, "Level takes taps")) - MillisecondsOfFall(),
                "ms",
                floor
            );
            Report.Explain("longest steps", LongestSteps(logs[^1]));
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    /// <summary>Opens a window, clears it and says how long that took.</summary>
    public static void OpenEmptyWindow()
    {
        // Raylib writes its messages to standard output. The usual ones would mix with the number
        // below, which the starting process parses.
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.InitWindow(1280, 800, "");
        Rlgl.ClearScreenBuffers();
        Raylib.SwapScreenBuffer();
        // Written before the window closes, so closing isn't counted. The invariant culture
        // matches the one that StartEmptyWindow reads with.
        Console.WriteLine(
            StartTimes.Passed.TotalMilliseconds.ToString(CultureInfo.InvariantCulture)
        );
        Raylib.CloseWindow();
    }

    /// <summary>Lets somebody who has never played look at the first level, and gives back the game's log.</summary>
    static string StartGame(string folder)
    {
        // Without a save the game begins as for a new player. The folder itself is used again for
        // each start, and Delete does nothing if there is no such file yet.
        File.Delete(Path.Combine(folder, "save.json"));
        _ = Output(
            Path.Combine(Folders.Root, "play"),
            "--data",
            folder,
            "--seconds",
            "2",
            "--screenshot",
            Path.Combine(folder, "picture.png")
        );
        // Output has waited for the game to end, and has thrown if it failed, so a log from an
        // earlier start isn't taken for this one's.
        return File.ReadAllText(Path.Combine(folder, "log.txt"));
    }

    /// <summary>What the game itself gives the blocks of its first level to fall into place.</summary>
    static double MillisecondsOfFall()
    {
        using var game = TormelGame.Start(
            new() { Store = new MemoryStore(), ContentFolder = Folders.Content }
        );
        // Steps until the game is ready are start-up and don't count; only those from there until
        // it takes taps do.
        while (!game.IsReady)
            game.Step();
        var steps = 0;
        for (; !game.TakesTaps; steps++)
            game.Step();
        // Game time, not time on the clock: at 60 steps a second, 90 steps would be 1,500 ms,
        // however fast they ran here.
        return steps * Host.StepSeconds * 1000;
    }

    /// <summary>
    /// ProcessPath is the program that is running now, so the floor loads the same libraries.
    /// </summary>
    static double StartEmptyWindow() =>
        double.Parse(Output(Environment.ProcessPath!, EmptyWindow), CultureInfo.InvariantCulture);

    /// <summary>
    /// Takes the first entry whose whole name equals the moment. A missing one throws, since zero
    /// would win every Min.
    /// </summary>
    static double TimeOf(string log, string moment) =>
        Moments().Matches(log).FirstOrDefault(m => m.Groups[1].Value == moment) is { } found
            ? double.Parse(found.Groups[2].Value, CultureInfo.InvariantCulture)
            : throw new InvalidDataException($"The game's log doesn't say when: {moment}.");

    /// <summary>
    /// From "step_name=load_fonts step_duration_msec=120" comes "load fonts 120 ms". Only the five
    /// longest are named, the longest first; a log without such entries gives an empty text.
    /// </summary>
    static string LongestSteps(string log) =>
        string.Join(
            ", ",
            Steps()
                .Matches(log)
                .Select(m =>
                    (
                        Name: m.Groups[1].Value,
                        Time: int.Parse(m.Groups[2].Value, CultureInfo.InvariantCulture)
                    )
                )
                .OrderByDescending(step => step.Time)
                .Take(5)
                .Select(step => $"{step.Name.Replace('_', ' ')} {step.Time} ms")
        );

    /// <summary>
    /// The arguments are handed over one by one, so a folder with spaces needs no quotes.
    /// </summary>
    static string Output(string program, params string[] arguments)
    {
        var start = new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true };
        using var process = Process.Start(start)!;
        // Emptied before the wait, as a full pipe would hold up the program that is being waited
        // for.
        var output = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return process.ExitCode == 0
            ? output
            : throw new InvalidOperationException($"{program} ended with {process.ExitCode}.");
    }

    /// <summary>
    /// "First picture after 412 ms" gives "First picture" and 412. A name is one capital followed
    /// by small letters and spaces, so a moment with a digit or a second capital in it wouldn't be
    /// found whole.
    /// </summary>
    [GeneratedRegex(@"([A-Z][a-z ]+) after (\d+) ms")]
    private static partial Regex Moments();

    /// <summary>
    /// The name ends at the first sign that isn't a letter, a digit or an underscore, and the
    /// duration must follow after a single space.
    /// </summary>
    [GeneratedRegex(@"step_name=(\w+) step_duration_msec=(\d+)")]
    private static partial Regex Steps();
}
