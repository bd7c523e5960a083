public sealed class EffectPositionComponent : IComponent
{
    public Vector3 Value;
}

public sealed class EffectRotationComponent : IComponent
{
    public Quaternion Value;
}

public sealed class EffectScaleComponent : IComponent
{
    public Vector3 Value;
}

public sealed class EffectColorComponent : IComponent
{
    public Color Value;
}
