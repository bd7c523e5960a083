using System.Numerics;

namespace Tormel.Engine.Maths;

/// <summary>A source of random values that gives the same row for the same seed.</summary>
public interface IRandomService
{
    /// <summary>True with a chance from 0 to 1.</summary>
    bool Bool(float chance);
    int Int();

    /// <summary>From 0 to just below the given value.</summary>
    int Int(int maxValue);

    /// <summary>From the lower value to just below the upper.</summary>
    int Int(int minValue, int maxValue);

    /// <summary>1 or -1.</summary>
    int Sign();

    /// <summary>From 0 to 1.</summary>
    float Float();
    float Float(float minValue, float maxValue);
    T Element<T>(IReadOnlyList<T> elements);
    Vector2 Vector2(Vector2 min, Vector2 max);
    Vector3 Vector3(Vector3 min, Vector3 max);
    T Enum<T>()
        where T : struct, Enum;

    /// <summary>Letters and digits.</summary>
    string String(int length = 16);
}
