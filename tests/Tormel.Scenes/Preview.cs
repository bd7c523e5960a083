using Tormel.Engine;

namespace Tormel.Scenes;

/// <summary>Something to look at: a screen, a popup, a sheet of widgets or a moment of play.</summary>
/// <param name="Name">Name of its picture; a slash makes a folder.</param>
/// <param name="Open">Puts it on a fresh host.</param>
/// <param name="Seconds">Game time until the picture is taken.</param>
public sealed record Preview(string Name, Action<Host> Open, double Seconds = 2)
{
    /// <summary>What needs the whole game: it is started at a level and played up to the picture.</summary>
    public Preview(string name, int level, Action<Player> play, double seconds = 1)
        : this(name, static _ => { }, seconds) => (Level, Play) = (level, play);

    /// <summary>Counted from 1.</summary>
    public int Level { get; } = 1;

    public Action<Player>? Play { get; }
}
