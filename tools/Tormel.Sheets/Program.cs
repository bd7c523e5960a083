// Draws the interface of every preview into PNG files, without a window and without the 3D scene.
// Arguments: folder, part of the names wanted, size such as 1280x800.
using System.Globalization;
using SkiaSharp;
using Tormel.Engine;
using Tormel.Engine.Storage;
using Tormel.Scenes;

var folder = args.ElementAtOrDefault(0) ?? "sheets";
var wanted = args.ElementAtOrDefault(1) ?? "";
var size = (args.ElementAtOrDefault(2) ?? "1280x800")
    .Split('x')
    .Select(s => int.Parse(s, CultureInfo.InvariantCulture));
var (width, height) = (size.First(), size.Last());

foreach (var preview in AllPreviews.List.Where(p => p.Name.Contains(wanted)))
{
    using var host = new Host(
        new()
        {
            Store = new MemoryStore(),
            ContentFolder = Path.Combine(System.AppContext.BaseDirectory, "content"),
        }
    );
    host.Screen.Resize(width, height);
    preview.Open(host);
    host.Run(preview.Seconds);
    using var surface = SKSurface.Create(new SKImageInfo(width, height));
    host.Interface.Draw(surface.Canvas, null);
    var path = Path.Combine(folder, preview.Name + ".png");
    Directory.CreateDirectory(Path.GetDirectoryName(path)!);
    using var image = surface.Snapshot();
    using var data = image.Encode(SKEncodedImageFormat.Png, 100);
    await using var file = File.Create(path);
    data.SaveTo(file);
    Console.WriteLine(path);
}
