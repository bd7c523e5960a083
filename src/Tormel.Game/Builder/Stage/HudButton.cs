namespace Tormel.Game.Builder.Stage;

/// <summary>The way into a part of the builder, from a column beside the board.</summary>
public sealed record HudButton(string Icon, string Name, Action Open)
{
    /// <summary>Asked all the time: a button that isn't visible makes room for the others.</summary>
    public Func<bool> IsVisible { get; init; } = static () => true;

    /// <summary>Something waits there for the player.</summary>
    public Func<bool> HasNews { get; init; } = static () => false;

    /// <summary>A line that may change, such as a countdown, in the place of the name.</summary>
    public Func<string>? Status { get; init; }
}
