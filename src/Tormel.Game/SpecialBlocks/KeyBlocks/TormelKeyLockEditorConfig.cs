namespace Tormel.Game.SpecialBlocks.KeyBlocks;

/// <summary>How hard a level tool looks for a place where a lock holds its neighbours.</summary>
[Config("TormelKeyLockEditor")]
public interface ITormelKeyLockEditorConfig
{
    /// <summary>Blocks that it tries.</summary>
    int MaxAttemptsToFindLockBlockCandidate { get; }

    /// <summary>Neighbours that the first candidates must have; later ones may have fewer.</summary>
    int InitialPrecisionToFindLockBlockCandidate { get; }
}
