[BlockRole]
public sealed class ColorReactionBlockComponent : IComponent;

[Unique]
public sealed class ColorReactionLevelActiveComponent : IComponent;
