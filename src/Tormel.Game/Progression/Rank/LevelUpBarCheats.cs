using Tormel.Game.Services.Developer;

namespace Tormel.Game.Progression.Rank;

public sealed class LevelUpBarCheats : ICorvaneDebugOption
{
    static GameContext Game => Contexts.sharedInstance.game;

    public int CurrentLevel
    {
        get => Game.hasUserLevelBar ? Game.userLevelBar.Value : 0;
        set => Game.ReplaceUserLevelBar(value);
    }

    /// <summary>Reaches the next rank with the next block.</summary>
    public void LevelUp() => Game.ReplaceCurrentUserLevelBarProgress(1);

    public void ResetCurrentLevelProgress() => Game.ReplaceCurrentUserLevelBarProgress(0);
}
