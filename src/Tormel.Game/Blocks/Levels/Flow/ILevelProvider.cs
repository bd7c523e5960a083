namespace Tormel.Game.Blocks.Levels.Flow;

/// <summary>Builds the levels of a game and acts on how they end. Levels are counted from 0.</summary>
public interface ILevelProvider
{
    /// <summary>Called before the first level.</summary>
    void Initialize();
    void CreateLevel(int level);

    /// <summary>Removes everything that the level made.</summary>
    void CleanUp();
    void OnLevelStart(int level);
    void OnLevelComplete(int level);

    /// <summary>The last block has left, but something may still hold the end back.</summary>
    void OnLevelCompleteRequested(int level);
    void OnLevelFailed(int level);
}
