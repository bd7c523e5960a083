namespace Tormel.Game.Builder.Board;

/// <summary>Without effect: how a tool that draws boards would name their parts.</summary>
[Config("BrisquellBoardImport")]
public interface IBrisquellBoardImportConfig
{
    /// <summary>The closed area that hides each wonder.</summary>
    IReadOnlyList<BeaconLockedAreaLink> BeaconLockedAreaLinks { get; }
    string DefaultLockedArea { get; }
    string DefaultVineArea { get; }

    /// <summary>Names that contain it are wonders.</summary>
    string BeaconCommonDenominator { get; }

    /// <summary>Between a trader's wishes.</summary>
    string TraderPrimaryDelimiter { get; }

    /// <summary>Between a thing and its number.</summary>
    string TraderSecondaryDelimiter { get; }
    string SavePath { get; }
    string[] AssetsToProcess { get; }
}

public sealed record BeaconLockedAreaLink(string BeaconId, string LockedAreaId);
