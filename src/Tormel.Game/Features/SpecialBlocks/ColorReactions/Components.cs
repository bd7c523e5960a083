/// <summary>
/// Set with the first sleeping block, cleared when none is left.
/// </summary>
[Unique]
public sealed class ColorReactionLevelActiveComponent : IComponent;
