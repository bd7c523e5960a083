using Tormel.Game.Blocks.Skins;
using Tormel.Game.Features.Skins.Collection;

namespace Tormel.Game.Features.MainTrack;

/// <summary>For games whose levels end with a gift or, while there are any, with the way to the next skin.</summary>
public abstract class AbstractDefaultSkinLevelProvider(Contexts contexts)
    : AbstractDefaultLevelProvider(contexts)
{
    public override void OnLevelComplete(int level)
    {
        PlayLevelCompleteParticles();
        var game = Contexts.app.activeGameEntity!.game.GameName;
        OpenDefaultCompletePopup(
            Configs.GiftBox.Enabled ? "LevelCompleteGiftPopup"
            : IsOnTheWayToSkin(level) ? $"{game} LevelCompleteSkinPopup"
            : $"{game} LevelCompletePopup"
        );
    }

    protected override void OpenDefaultCompletePopup(string popup) =>
        OpenAfterWin(popup, Configs.Level.WinAnimationDuration);

    static bool IsOnTheWayToSkin(int level) =>
        level >= Configs.Skin.MinLevelForProgressSkin - 1
        && SkinService.GetLockedSkins(SkinUnlockType.Progress).Length > 0;
}
