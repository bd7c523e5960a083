using System.Diagnostics;
using Tormel.Desktop.Start;
using Tormel.Desktop.Window;
using Tormel.Engine;
using Tormel.Engine.Storage;

using var host = new Host(
    new HostSettings
    {
        Store = null!,
        ContentFolder = Path.Combine(AppContext.BaseDirectory, "content"),
    }
);
if (args.Length > 1) host.Scene.Sky = args[1];
DemoPile.Add(host);
using var window = new GameWindow(host, 1280, 800);
for (var i = 0; i < 3; i++)
{
    host.Step();
    var t = Stopwatch.GetTimestamp();
    window.Draw();
    if (i == 2) window.Save(args[0]);
    window.Show();
    Console.WriteLine($"{Stopwatch.GetElapsedTime(t).TotalMilliseconds:F0} ms, {window.Renderer.DrawCalls} calls");
}
