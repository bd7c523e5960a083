// Renders the game's sounds to WAV files and says how long and how loud each is:
//   dotnet run --project tools/Tormel.Sounds -- FOLDER [SOUND ...]
using System.Diagnostics;
using System.Globalization;
using Tormel.Engine.Assets;
using Tormel.Engine.Sound;
using Tormel.Sounds;

if (args.Length == 0)
{
    Console.Error.WriteLine("Say where to write: Tormel.Sounds FOLDER [SOUND ...]");
    return 1;
}
CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
Directory.CreateDirectory(args[0]);
var book = new SoundBook(new Content(Path.Combine(System.AppContext.BaseDirectory, "content")));
var names = args.Length > 1 ? args[1..] : [.. book.Names];
Console.WriteLine($"{"sound", -26}{"seconds", 8}{"peak dB", 9}{"mean dB", 9}{"made in ms", 12}");
foreach (var clip in names.SelectMany(name => book[name]))
{
    var watch = Stopwatch.StartNew();
    var samples = clip.Samples;
    var time = watch.Elapsed.TotalMilliseconds;
    var peak = Decibels(samples.Max(Math.Abs));
    var mean = Decibels(MathF.Sqrt(samples.Average(sample => sample * sample)));
    Console.WriteLine(
        $"{clip.Name, -26}{clip.Length, 8:0.00}{peak, 9:0.0}{mean, 9:0.0}{time, 12:0.0}"
    );
    WaveFile.Write(Path.Combine(args[0], clip.Name + ".wav"), samples);
}
return 0;

static float Decibels(float value) => 20 * MathF.Log10(value);
