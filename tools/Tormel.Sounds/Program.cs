// Renders the game's sounds to WAV files, draws them on one page and says how long and how loud each is:
//   dotnet run --project tools/Tormel.Sounds -- FOLDER [SOUND ...]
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
var folder = Directory.CreateDirectory(args[0]).FullName;
var book = new SoundBook(new Content(Path.Combine(System.AppContext.BaseDirectory, "content")));
var names = args.Length > 1 ? args[1..] : [.. book.Names];
var sheet = new SoundSheet();
Console.WriteLine($"{"sound", -26}{"seconds", 8}{"peak dB", 9}{"mean dB", 9}");
foreach (var clip in names.SelectMany(name => book[name]))
    Write(clip.Name, clip.Samples);
if (args.Length == 1)
    Write("a busy minute", BusyMinute.Mix(book));
sheet.Write(Path.Combine(folder, "sounds.png"));
return 0;

void Write(string name, float[] samples)
{
    var seconds = samples.Length / (float)AudioClip.SampleRate;
    var peak = Decibels(samples.Max(Math.Abs));
    var mean = Decibels(MathF.Sqrt(samples.Average(sample => sample * sample)));
    Console.WriteLine($"{name, -26}{seconds, 8:0.00}{peak, 9:0.0}{mean, 9:0.0}");
    WaveFile.Write(Path.Combine(folder, name + ".wav"), samples);
    sheet.Add(name, samples);
}

static float Decibels(float value) => 20 * MathF.Log10(value);
