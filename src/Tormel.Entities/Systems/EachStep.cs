namespace Tormel.Entities;

/// <summary>What a feature does in every step: <c>Add(new EachStep(CountDown))</c>.</summary>
public sealed class EachStep(Action act) : IExecuteSystem
{
    public void Execute() => act();

    public override string ToString() => $"{act.Method.DeclaringType?.Name}.{act.Method.Name}";
}
