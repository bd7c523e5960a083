/// <summary>Marks the scene's main light.</summary>
[Unique]
public sealed class DirectionalLightComponent : IComponent;
