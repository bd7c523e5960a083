/*
 * Compares first starts of the game with starts of a program that only opens a window. Both are
 * built before the clock matters, then started in turns through tools/on-screen. The window's time
 * comes from what that tool prints, the game's from the log that it leaves in its data folder. All
 * files made on the way live in one temporary folder, which is deleted even if a start fails.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Tormel.Bench;

/// <summary>How long a player waits after a double click, beside a window that shows nothing.</summary>
sealed class StartUp : ISection
{
    const int Starts = 7;

    public string Name => "Start-up";

    public void Run(Report report)
    {
        var folder = Directory.CreateTempSubdirectory("tormel-start-").FullName;
        try
        {
            // Builds the game if it has changed.
            Repository.Run(Repository.Root, "./play", "--help");
            var empty = Path.Combine(folder, "empty");
            Repository.Run(
                Repository.Root,
                "dotnet",
                $"publish tools/Tormel.EmptyWindow -c Release -v quiet -o \"{empty}\""
            );
            var (picture, ready, floor) = (double.MaxValue, double.MaxValue, double.MaxValue);
            // In turns, so that a busy machine slows down both alike. Only the best time of each counts.
            for (var i = 0; i < Starts; i++)
            {
                floor = Math.Min(floor, StartEmpty(Path.Combine(empty, "Tormel.EmptyWindow")));
                // A data folder of its own for each round, so that no start finds what an earlier
                // one saved.
                var log = StartGame(Path.Combine(folder, $"player-{i}"));
                picture = Math.Min(picture, Milliseconds(log, "First picture"));
                ready = Math.Min(ready, Milliseconds(log, "Ready to play"));
            }
            report.Figure("first start to the first picture", picture, "ms", floor);
            report.Figure("first start to a level that takes taps", ready, "ms", floor);
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    /// <summary>
    /// The output has to be a bare number: anything else around it makes Parse throw.
    /// </summary>
    static double StartEmpty(string program) =>
        double.Parse(
            Repository.Run(Repository.Root, "tools/on-screen", $"\"{program}\""),
            CultureInfo.InvariantCulture
        );

    static string StartGame(string data)
    {
        Repository.Run(
            Repository.Root,
            "tools/on-screen",
            $"artifacts/play/game/tormel --seconds 1 --data \"{data}\""
        );
        // Run returns only after the program has ended, so the log is read when nothing is being
        // added to it by that program.
        return File.ReadAllText(Path.Combine(data, "log.txt"));
    }

    /// <summary>
    /// Turns "First picture after 412 ms" into 412. If the line is missing, the group is empty and
    /// Parse throws, so a lost moment can't pass for a time of zero. The name goes into the pattern
    /// as it is and must be free of signs with a meaning there.
    /// </summary>
    static double Milliseconds(string log, string what) =>
        double.Parse(
            Regex.Match(log, what + @" after (\d+) ms").Groups[1].Value,
            CultureInfo.InvariantCulture
        );
}
