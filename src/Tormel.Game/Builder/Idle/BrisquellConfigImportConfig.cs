namespace Tormel.Game.Builder.Idle;

/// <summary>Without effect: the table from which a tool would fill in what buildings earn.</summary>
[Config("BrisquellImport")]
public interface IBrisquellConfigImportConfig
{
    string IdleUpgradeCsv { get; }
}
