namespace Tormel.Game;

/// <summary>
/// Makes an interface the tuning record of a module: its values stand in the file of its name in `content/tuning/`
/// and are reached as <c>Configs.Module</c>.
/// </summary>
[AttributeUsage(AttributeTargets.Interface)]
public sealed class ConfigAttribute(string module) : Attribute
{
    public string Module { get; } = module;

    /// <summary>Names the record's class Preset…Config instead of Scriptable…Config.</summary>
    public bool IsPreset { get; init; }

    /// <summary>Stands before the names of remote values, instead of the module.</summary>
    public string? RemotePrefix { get; init; }
}
