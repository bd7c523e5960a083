/*
 * Lets a developer set the rank and the filling of its bar through the same components that the
 * game itself uses, so listeners and systems react as in play.
 */
using Tormel.Game.Base.Developer;

namespace Tormel.Game.Features.Progression.Rank;

public sealed class LevelUpBarCheats : ICorvaneDebugOption
{
    static GameContext Game => Contexts.sharedInstance.game;

    public int CurrentLevel
    {
        get => Game.hasUserLevelBar ? Game.userLevelBar.Value : 0;
        set => Game.ReplaceUserLevelBar(value);
    }

    /// <summary>As if a last block had left.</summary>
    public void LevelUp()
    {
        Game.ReplaceCurrentUserLevelBarProgress(1.1f);
        // UpdateRankSystem looks at the filling when a block moves out, so an otherwise empty
        // entity triggers it.
        var block = Game.CreateEntity();
        block.isMovedOut = true;
        Host.Current.Scope.After(0.1f, () => block.isDestroyed = true, unscaled: true);
    }

    public void ResetCurrentLevelProgress() => Game.ReplaceCurrentUserLevelBarProgress(0);

    /// <summary>Each block is a rank from now on.</summary>
    public void LevelBarAlwaysFull() => Game.ReplaceCurrentUserLevelBarProgress(10000);
}
