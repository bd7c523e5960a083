using Tormel.Game.Base.Developer;

namespace Tormel.Game.Blocks.Levels.Flow;

/// <summary>Jumps between levels and ends them.</summary>
public sealed class LevelCheats : ICorvaneDebugOption
{
    static GameContext Game => Contexts.sharedInstance.game;

    /// <summary>As the player reads it: from 1.</summary>
    public int Level
    {
        get => Game.hasCompletedLevels ? LevelService.CompletedLevels + 1 : 0;
        set => LevelService.StartLevel(value - 1);
    }

    public void PreviousLevel() => LevelService.StartPreviousLevel();

    public void NextLevel() => LevelService.StartNextLevel();

    public void LevelComplete() => LevelService.Win();

    public void LevelFail() => LevelService.LoseIf(static () => true);
}
