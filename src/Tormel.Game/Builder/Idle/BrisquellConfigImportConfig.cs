namespace Tormel.Game.Builder.Idle;

/// <summary>The table from which a tool fills in what buildings earn. The game doesn't read it.</summary>
[Config("BrisquellImport")]
public interface IBrisquellConfigImportConfig
{
    string IdleUpgradeCsv { get; }
}
