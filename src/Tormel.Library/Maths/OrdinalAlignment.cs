/*
 * Gives the two diagonal alignments their angle in degrees, 45 for ascending and 315 for
 * descending; a value outside the enum throws instead of yielding an angle.
 */
namespace Tormel.Library.Maths;

/// <summary>The two slanting lines of a flat board.</summary>
public enum OrdinalAlignment
{
    Ascending,
    Descending,
}

public static class OrdinalAlignmentExtensions
{
    public static float GetAngle(this OrdinalAlignment alignment) =>
        alignment switch
        {
            OrdinalAlignment.Ascending => 45,
            OrdinalAlignment.Descending => 315,
            _ => throw new ArgumentOutOfRangeException(nameof(alignment), alignment, null),
        };
}
