namespace Tormel.Game.Builder.Board;

[Config("BrisquellBoard")]
public interface IBrisquellBoardConfig
{
    /// <summary>Free space below the board, in cells.</summary>
    float GridBottomOffset { get; }

    /// <summary>Free space above it.</summary>
    float GridTopOffset { get; }

    /// <summary>Without effect, as the next ones: models are found by their names.</summary>
    string ObjectsFolderPath { get; }
    string TilesFolderPath { get; }
    string LockedAreasFolderPath { get; }
    string VineAreasFolderPath { get; }
    string SpritesFolderPath { get; }
}
