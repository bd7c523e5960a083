/// <summary>What the back key does, the last one first.</summary>
[App, Unique]
public sealed class GoBackActionsComponent : IComponent
{
    public List<Action> Value;
}
