using System.Numerics;

namespace Tormel.Engine.Maths;

public static class Vector2Extensions
{
    public static Vector2 SetX(this Vector2 vector, float x) => vector with { X = x };

    public static Vector2 SetY(this Vector2 vector, float y) => vector with { Y = y };
}
