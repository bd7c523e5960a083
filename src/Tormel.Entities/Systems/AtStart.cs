namespace Tormel.Entities;

/// <summary>What a feature does once, before anything else: <c>Add(new AtStart(AddButton))</c>.</summary>
public sealed class AtStart(Action begin) : IInitializeSystem
{
    public void Initialize() => begin();

    public override string ToString() => $"{begin.Method.DeclaringType?.Name}.{begin.Method.Name}";
}
