/*
 * Lets a developer read and change the state of the endless mode while the game runs. The setters
 * replace the same components that play does, so whatever watches them reacts. The number
 * properties read -1 as long as their component doesn't exist.
 */
using Tormel.Game.Base.Developer;
using Tormel.Game.Blocks.Skins;
using Tormel.Game.Features.Modes.Endless.LayerClear;
using Tormel.Game.Features.Skins.Collection;

namespace Tormel.Game.Features.Modes.Endless;

public sealed class EndlessCheats : ICorvaneDebugOption
{
    static GameContext Game => Contexts.sharedInstance.game;

    public int CurrentEndlessLevel
    {
        get => Game.hasEndlessLevel ? Game.endlessLevel.Value : -1;
        set => Game.ReplaceEndlessLevel(value);
    }

    public float CurrentEndlessLevelProgress
    {
        get => Game.hasEndlessLevelProgress ? Game.endlessLevelProgress.Value : -1;
        set => Game.ReplaceEndlessLevelProgress(value);
    }

    public int EndlessBlocksRemoved
    {
        get => Game.hasEndlessClearedBlocks ? Game.endlessClearedBlocks.Value : -1;
        set => Game.ReplaceEndlessClearedBlocks(value);
    }

    /// <summary>
    /// Locks the skins that are earned by endless milestones again and leaves those with another
    /// unlock type as they are.
    /// </summary>
    public void ResetEndlessMilestones()
    {
        Game.ReplaceEndlessMilestoneProgress(0);
        foreach (var skin in SkinService.AllSkins())
            if (skin.skinUnlockType.Value == SkinUnlockType.EndlessMilestone)
                skin.isSkinUnlocked = false;
    }

    /// <summary>The next visit begins with a new pile.</summary>
    public void ResetEndless() => Game.ReplaceEndlessUserData(new());

    public void ClearEndlessLayer() => LayerClearFeature.Request();

    /// <summary>
    /// 1.1 lies above the 1 that EndlessLevels.Check asks for, and its whole part gives exactly one
    /// level.
    /// </summary>
    public void EndlessLevelUp() => Game.ReplaceEndlessLevelProgress(1.1f);
}
