using System.Diagnostics.CodeAnalysis;

namespace Tormel.Game.Base.Ui.PopupQueue;

/// <summary>
/// Lets popups wait for each other by their importance. A game that wants it adds it to its features; ours doesn't, since
/// a popup that another one opens would wait as well.
/// </summary>
[SuppressMessage(
    "Systems",
    "SYSTEM001",
    Justification = "For games whose popups don't open each other."
)]
public sealed class PopupQueueFeature : Feature
{
    public PopupQueueFeature(Contexts contexts)
    {
        Add(new AssignPrioritySystem(contexts));
        Add(new EnqueueSystem(contexts));
        Add(new DequeueSystem(contexts));
    }
}
