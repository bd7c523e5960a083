[Unique]
public sealed class ChestReadyComponent : IComponent;
