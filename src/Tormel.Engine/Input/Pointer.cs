using System.Numerics;

namespace Tormel.Engine.Input;

/// <summary>
/// The mouse or the first finger, in screen points: pixels of the 1080 x 1920 column, origin bottom left. The
/// window queues its edges, so that a press and its release never fall into the same step.
/// </summary>
public sealed class Pointer
{
    /// <summary>Two clicks within this time are one double click.</summary>
    public const double DoubleClickSeconds = 0.4;

    /// <summary>A pointer that moves less than this still rests.</summary>
    public const float Steady = 20;

    readonly Queue<(Vector2 Position, bool IsDown)> edges = new();
    Vector2 latest;

    public Vector2 Position { get; private set; }

    /// <summary>The primary button went down in this step.</summary>
    public bool Down { get; private set; }

    /// <summary>The primary button is down.</summary>
    public bool Held { get; private set; }

    /// <summary>The primary button went up in this step.</summary>
    public bool Up { get; private set; }

    /// <summary>Movement since the last step.</summary>
    public Vector2 Delta { get; private set; }

    /// <summary>Notches of the wheel in this step, away from the player = positive.</summary>
    public float Wheel { get; private set; }

    /// <summary>Movement of a drag with the right button in this step.</summary>
    public Vector2 Pan { get; private set; }

    /// <summary>All fingers on a touch screen; empty with a mouse.</summary>
    public List<Touch> Touches { get; } = [];

    float wheel;
    Vector2 pan;

    public void Move(Vector2 position) => latest = position;

    public void Press(Vector2 position) => edges.Enqueue((latest = position, true));

    public void Release(Vector2 position) => edges.Enqueue((latest = position, false));

    public void Turn(float notches) => wheel += notches;

    public void PanBy(Vector2 movement) => pan += movement;

    internal void Step()
    {
        var before = Position;
        Down = Up = false;
        if (edges.TryDequeue(out var edge))
        {
            Position = edge.Position;
            Down = edge.IsDown && !Held;
            Up = !edge.IsDown && Held;
            Held = edge.IsDown;
        }
        else
            Position = latest;
        Delta = Position - before;
        Wheel = wheel;
        Pan = pan;
        wheel = 0;
        pan = Vector2.Zero;
    }
}

public readonly record struct Touch(int Id, Vector2 Position, Vector2 Delta);
