/*
 * Records each event as "name: what" in a list that belongs to the test, so several listeners can
 * write into one list and show their common order.
 */
namespace Tormel.Generators.Tests.Entities;

/// <summary>Writes down what it is told.</summary>
sealed class Listener(string name, List<string> heard)
    : IAnyLevelListener,
        IAnyColorListener,
        IAnyColorRemovedListener,
        IColorListener,
        IColorRemovedListener,
        IAnyVineAreaRemovedListener,
        IGameDestroyedListener,
        IMovedOutListener
{
    public Action? Reaction { get; set; }

    void Hear(string what)
    {
        // Written before the reaction, so the line remains even if the reaction throws. A reaction
        // may also set Reaction to null, as the delegate has been read by then.
        heard.Add($"{name}: {what}");
        Reaction?.Invoke();
    }

    public void OnAnyLevel(GameEntity entity, int value) => Hear($"level {value}");

    public void OnAnyColor(GameEntity entity, int value) => Hear($"any color {value}");

    /// <summary>
    /// Prints the entity as it is at the time of telling, so a destroyed one shows up without
    /// components.
    /// </summary>
    public void OnAnyColorRemoved(GameEntity entity) => Hear($"any color removed from {entity}");

    public void OnColor(GameEntity entity, int value) => Hear($"color {value}");

    public void OnColorRemoved(GameEntity entity) => Hear("color removed");

    public void OnAnyVineAreaRemoved(GameEntity entity, int value) => Hear($"vine {value}");

    public void OnDestroyed(GameEntity entity) => Hear("destroyed");

    public void OnMovedOut(GameEntity entity) => Hear("moved out");
}
