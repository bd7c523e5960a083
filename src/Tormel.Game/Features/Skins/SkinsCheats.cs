using Tormel.Game.Base.Developer;
using Tormel.Game.Blocks.Skins;
using Tormel.Game.Features.Skins.Collection;

namespace Tormel.Game.Features.Skins;

/// <summary>Gives and takes skins.</summary>
public sealed class SkinsCheats : ICorvaneDebugOption
{
    static GameContext Game => Contexts.sharedInstance.game;

    public void UnlockAllSkins()
    {
        foreach (var skin in SkinService.AllSkins())
            if (skin.skinData.Value.UnlockType != SkinUnlockType.Disabled)
                skin.isSkinUnlocked = true;
    }

    /// <summary>Also those that everybody has.</summary>
    public void LockAllSkins()
    {
        foreach (var skin in SkinService.AllSkins())
            skin.isSkinUnlocked = false;
    }

    /// <summary>The next won level brings what is being collected for.</summary>
    public void FillProgressionSkin()
    {
        if (Game.hasSkinProgress)
            Game.ReplaceSkinProgress(100);
        if (Game.hasGiftProgress)
            Game.ReplaceGiftProgress(100);
    }
}
