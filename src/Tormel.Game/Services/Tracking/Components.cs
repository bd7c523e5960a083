[App, Unique]
public sealed class TopUserLtvSentComponent : IComponent;
