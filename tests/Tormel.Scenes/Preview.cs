using Tormel.Engine;

namespace Tormel.Scenes;

/// <summary>Something to look at: a screen, a popup, a sheet of widgets or a moment of play.</summary>
/// <param name="Name">Name of its picture; a slash makes a folder.</param>
/// <param name="Open">Puts it on a fresh host.</param>
/// <param name="Seconds">Game time until the picture is taken.</param>
public sealed record Preview(string Name, Action<Host> Open, double Seconds = 2);
