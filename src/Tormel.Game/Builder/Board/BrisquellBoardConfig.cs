namespace Tormel.Game.Builder.Board;

[Config("BrisquellBoard")]
public interface IBrisquellBoardConfig
{
    /// <summary>Free space below the board, in cells.</summary>
    float GridBottomOffset { get; }

    /// <summary>Free space above it.</summary>
    float GridTopOffset { get; }

    /// <summary>Where the pictures lie, by what they show.</summary>
    string ObjectsFolderPath { get; }
    string TilesFolderPath { get; }
    string LockedAreasFolderPath { get; }
    string VineAreasFolderPath { get; }
    string SpritesFolderPath { get; }
}
