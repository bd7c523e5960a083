// Draws the interface of every preview into PNG files, without a window and without the 3D scene, and all of them side by
// side into one. Arguments: folder, part of the names wanted, size such as 1280x800, "dark", "long" (texts twice as
// long) and a language such as "French".
using System.Globalization;
using SkiaSharp;
using Tormel.Engine;
using Tormel.Engine.Storage;
using Tormel.Game.Services.Texts;
using Tormel.Scenes;

const int PicturesInARow = 3;

var folder = args.ElementAtOrDefault(0) ?? "sheets";
var wanted = args.ElementAtOrDefault(1) ?? "";
var size = (args.ElementAtOrDefault(2) ?? "1280x800")
    .Split('x')
    .Select(s => int.Parse(s, CultureInfo.InvariantCulture));
var (width, height) = (size.First(), size.Last());
var pictures = new List<SKImage>();
var store = new MemoryStore();
var isLong = args.Contains("long");
if (args.Contains("dark"))
    store.SetString("Corvane.Theme.Id", "DarkSkin");
var language = LanguageUtil
    .GetAvailableLanguages()
    .FirstOrDefault(args.Contains, LanguageUtil.English);

foreach (
    var preview in AllPreviews.List.Where(p =>
        p.Name.Contains(wanted, StringComparison.OrdinalIgnoreCase)
    )
)
{
    using var host = new Host(
        new()
        {
            Store = store,
            ContentFolder = Path.Combine(System.AppContext.BaseDirectory, "content"),
            Language = isLong ? LongTexts.Language : language,
        }
    );
    host.Screen.Resize(width, height);
    preview.Open(host);
    if (isLong)
    {
        host.Run(0.1);
        LongTexts.Stretch(host.Interface);
    }
    host.Run(preview.Seconds);
    using var surface = SKSurface.Create(new SKImageInfo(width, height));
    host.Interface.Draw(surface.Canvas, null);
    var picture = surface.Snapshot();
    pictures.Add(picture);
    Save(picture, preview.Name);
}

var rows = (pictures.Count + PicturesInARow - 1) / PicturesInARow;
using var all = SKSurface.Create(new SKImageInfo(width * PicturesInARow / 2, rows * height / 2));
all.Canvas.Scale(0.5f);
for (var i = 0; i < pictures.Count; i++)
    all.Canvas.DrawImage(
        pictures[i],
        i % PicturesInARow * width,
        i / PicturesInARow * height,
        new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear)
    );
Save(all.Snapshot(), "all");

void Save(SKImage picture, string name)
{
    var path = Path.Combine(folder, name + ".png");
    Directory.CreateDirectory(Path.GetDirectoryName(path)!);
    using var data = picture.Encode(SKEncodedImageFormat.Png, 100);
    using var file = File.Create(path);
    data.SaveTo(file);
    Console.WriteLine(path);
}
