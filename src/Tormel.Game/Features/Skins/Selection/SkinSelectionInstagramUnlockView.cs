using Tormel.Game.Features.Skins.Collection;
using Tormel.Game.Features.Skins.Reports;

namespace Tormel.Game.Features.Skins.Selection;

/// <summary>A thank-you to who looks at the game's page.</summary>
sealed class SkinSelectionInstagramUnlockView : SkinSelectionBase
{
    const float Delay = 0.5f;

    public SkinSelectionInstagramUnlockView(Scope scope, GameEntity skin)
        : base(scope, skin) =>
        Lock.Put(
            Kit.Text(
                Localization.KeySkinSelectorSkinButtonInstagramLock,
                new(32, FontWeight.Black, Tones.White)
            )
        );

    protected override void OnClicked()
    {
        if (IsUnlocked)
        {
            base.OnClicked();
            return;
        }
        Tracking.Instance.TrackInstagramSkinButton();
        WebPage.Open(Localization.Current[Localization.KeyLinksInstagram]);
        Host.Current.Scope.After(
            Delay,
            () =>
            {
                SkinService.Unlock(Skin);
                Skin.isSkinSeen = true;
            },
            unscaled: true
        );
    }
}
