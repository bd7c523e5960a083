namespace Tormel.Game.Base.Tuning;

/// <summary>A record the catalogue can load.</summary>
public readonly record struct ConfigReference(string Module, string Interface, string Class)
{
    public string File => TuningFile.PathOf(Module);
}
