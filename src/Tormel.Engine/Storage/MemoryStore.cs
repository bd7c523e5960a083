namespace Tormel.Engine.Storage;

/// <summary>Remembers for as long as it lives: a test keeps it from one run of the game to the next.</summary>
public sealed class MemoryStore : StoredValues
{
    /// <summary>How often something was saved.</summary>
    public int Saves { get; private set; }

    public override void Save()
    {
        IsDirty = false;
        Saves++;
    }
}
