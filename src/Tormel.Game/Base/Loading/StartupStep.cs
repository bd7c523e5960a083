namespace Tormel.Game.Base.Loading;

/// <summary>A row of the start-up: a loader, what it waits for and what waits for it.</summary>
public sealed class StartupStep(Loader loader)
{
    public Loader Loader { get; } = loader;

    /// <summary>What other steps call this one by.</summary>
    public Type Key { get; } = loader.GetType();
    public Type[] After { get; init; } = [];
    public Type[] Before { get; init; } = [];

    public override string ToString() => Key.FullName!;
}
