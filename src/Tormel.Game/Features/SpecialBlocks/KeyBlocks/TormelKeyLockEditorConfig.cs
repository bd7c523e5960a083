namespace Tormel.Game.Features.SpecialBlocks.KeyBlocks;

/// <summary>How hard a level tool looks for a place where a lock holds its neighbours.</summary>
[Config("TormelKeyLockEditor")]
public interface ITormelKeyLockEditorConfig
{
    /// <summary>So often it looks, more closely each time.</summary>
    int MaxAttemptsToFindLockBlockCandidate { get; }

    /// <summary>Rows and columns of points on the screen that it looks at first.</summary>
    int InitialPrecisionToFindLockBlockCandidate { get; }
}
