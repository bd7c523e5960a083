/*
 * Plays with the keyboard alone, one small action per call from the loop in Win. Play compares
 * where the aim ring is with where a free block is, and either lets the block under the ring go or
 * moves the ring; all keys go through Type.
 */
using System.Numerics;
using Tormel.Engine.Input;
using Tormel.Engine.Interface;
using Tormel.Game.Blocks.Looks;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Builder.Entry;
using Tormel.Game.Main;

namespace Tormel.Scenes.Clumsy;

/// <summary>Has no mouse, and doesn't always hit the right arrow.</summary>
public sealed class KeysAlone(TormelGame game) : Hands(game)
{
    /// <summary>Tangent of the angle from which a way is slanting.</summary>
    const float Slant = 0.41f;

    static readonly Key[] arrows = [Key.Left, Key.Right, Key.Up, Key.Down];

    readonly List<Element> elements = [];

    protected override void Play()
    {
        // The order matters: the builder is left first, then a ring is needed, then a block under
        // it worth letting go. Only after that is a free block looked for, and without one Shift
        // and an arrow are held longer.
        if (BrisquellService.Instance.IsOpen)
            Type(Key.Escape);
        else if (Ring() is not { } ring)
            Type(Random.Next(2) == 0 ? Key.Space : Key.Right);
        else if (BlockAt(ring) is not { } block || BlockService.IsWorthATap(block))
            Type(Key.Space);
        else if (FreeBlock() is not { } place)
            Type(arrows[Random.Next(arrows.Length)], Key.Shift, seconds: 0.4);
        else if (Random.Next(5) == 0)
            Type(arrows[Random.Next(arrows.Length)]);
        else
            GoTowards(place - ring);
    }

    protected override void Answer()
    {
        Type(Key.Enter);
        Player.Wait(0.3);
    }

    /// <summary>With one arrow, or with two for a slanting way.</summary>
    void GoTowards(Vector2 way)
    {
        // For a way of (100, 30), 30 is below 41, so Right alone is typed; for (100, 60) both
        // Right and Up are.
        var (x, y) = (way.X > 0 ? Key.Right : Key.Left, way.Y > 0 ? Key.Up : Key.Down);
        if (Math.Abs(way.Y) < Math.Abs(way.X) * Slant)
            Type(x);
        else if (Math.Abs(way.X) < Math.Abs(way.Y) * Slant)
            Type(y);
        else
            Type(x, y);
    }

    /// <summary>
    /// The second key goes down first and comes up last, so it is held during the whole press of
    /// the first.
    /// </summary>
    void Type(Key key, Key? with = null, double seconds = 0.05)
    {
        var keyboard = Game.Host.Keyboard;
        if (with is { } other)
            keyboard.Press(other);
        keyboard.Press(key);
        Player.Wait(seconds);
        keyboard.Release(key);
        if (with is { } held)
            keyboard.Release(held);
        Player.Wait(0.15);
    }

    /// <summary>The ring that shows which block Space lets go.</summary>
    Vector2? Ring()
    {
        elements.Clear();
        foreach (var root in Game.Host.Interface.Roots)
            root.CollectInChildren(elements);
        return
            elements.Find(static element => element.Name == "aim ring")
                is { ActiveInHierarchy: true, Position: var place }
            ? new(place.X, place.Y)
            : null;
    }

    /// <summary>
    /// Gives null when the ray hits nothing or something that isn't part of a block. It needs a
    /// main camera.
    /// </summary>
    GameEntity? BlockAt(Vector2 point)
    {
        var scene = Game.Host.Scene;
        return scene.Colliders.Ray(scene.MainCamera!.ScreenPointToRay(point), out var hit)
            ? hit.Node.GetInParents<BlockView>()?.LinkedEntity
            : null;
    }
}
