using Tormel.Game.Features.Skins.Saving;

namespace Tormel.Game.Features.Modes.Framework.Visuals;

/// <summary>The skins that a mode has taken off the player, who gets them back at its end.</summary>
static class ForcedSkins
{
    /// <summary>Another skin waits for the player in the place of the one taken off. False when none was.</summary>
    public static bool WearAfterwards(string type, string id)
    {
        var mode = Contexts.sharedInstance.gameMode;
        if (!mode.hasGameModeUserSelectedSkins)
            return false;
        var own = mode.gameModeUserSelectedSkins.Value;
        if (!Array.Exists(own, skin => skin.SkinType == type))
            return false;
        mode.ReplaceGameModeUserSelectedSkins([
            .. own.Select(skin => skin.SkinType == type ? new(type, id) : skin),
        ]);
        SkinSaves.Selected[type] = id;
        return true;
    }
}
