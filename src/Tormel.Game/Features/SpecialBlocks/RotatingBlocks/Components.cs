[BlockRole]
public sealed class RotateBlockComponent : IComponent;

/// <summary>The block that turns.</summary>
public sealed class RotateBlockDataComponent : IComponent
{
    public GameEntity Value;
}
