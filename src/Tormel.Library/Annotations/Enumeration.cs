namespace Tormel.Library.Annotations;

/// <summary>A named value of a class that others can add values to.</summary>
public abstract class Enumeration(string enumName) : IEquatable<Enumeration>
{
    string? enumName = enumName;

    public void ChangeName(string enumName) => this.enumName = enumName;

    /// <summary>By name alone, also between classes.</summary>
    public bool Equals(Enumeration? other) => other is not null && enumName == other.enumName;

    /// <summary>Only values of the same class can be equal.</summary>
    public override bool Equals(object? obj) =>
        obj is Enumeration other && other.GetType() == GetType() && Equals(other);

    public override int GetHashCode() => enumName?.GetHashCode(StringComparison.Ordinal) ?? 0;

    public override string ToString() => enumName ?? "";
}

/// <summary>One of 32 layers.</summary>
public sealed class SingleLayer
{
    /// <summary>What is no layer isn't taken.</summary>
    public int LayerIndex
    {
        get;
        set
        {
            if (value is >= 0 and < 32)
                field = value;
        }
    }

    public int Mask => 1 << LayerIndex;
}
