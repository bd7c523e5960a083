using System.Numerics;

namespace Tormel.Engine.Interface.Pointing;

/// <summary>What the pointer does, in screen points. The same object is used for every call: don't keep it.</summary>
public sealed class PointerEvent
{
    public Vector2 Position { get; internal set; }

    /// <summary>Where the button went down.</summary>
    public Vector2 Start { get; internal set; }

    /// <summary>Movement in this step.</summary>
    public Vector2 Delta { get; internal set; }

    /// <summary>Notches of the wheel in this step.</summary>
    public float Wheel { get; internal set; }
}
