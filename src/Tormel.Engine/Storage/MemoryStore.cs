namespace Tormel.Engine.Storage;

/// <summary>Remembers for as long as it lives: a test keeps it from one run of the game to the next.</summary>
public sealed class MemoryStore : StoredValues
{
    Dictionary<string, object> saved = [];

    /// <summary>How often something was saved.</summary>
    public int Saves { get; private set; }

    public override void Save()
    {
        IsDirty = false;
        Saves++;
        saved = new(Values);
    }

    /// <summary>What the next start would find if the power went now.</summary>
    public MemoryStore AfterCrash() => new() { Values = new(saved) };
}
