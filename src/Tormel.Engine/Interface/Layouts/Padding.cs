/*
 * Holds the room kept free at four edges, and the sums that a group takes off its size before it
 * seats children.
 */
namespace Tormel.Engine.Interface.Layouts;

/// <summary>Free room inside of a layout's edges.</summary>
public readonly record struct Padding(float Left, float Top, float Right, float Bottom)
{
    public Padding(float sides, float ends)
        : this(sides, ends, sides, ends) { }

    public float Across => Left + Right;
    public float Down => Top + Bottom;

    public static implicit operator Padding(float all) => new(all, all, all, all);
}
