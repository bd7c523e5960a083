namespace Tormel.Game.Features.Skins.Selection;

/// <summary>Is won on the way through the levels. One that was passed over there waits here, for a short break.</summary>
sealed class SkinSelectionProgressUnlockView
    : SkinSelectionOfferView,
        ISkinUnlockableListener,
        ISkinUnlockableRemovedListener
{
    public SkinSelectionProgressUnlockView(Scope scope, GameEntity skin)
        : base(scope, skin, Kit.Icon("video", 52))
    {
        scope.Listen<ISkinUnlockableListener>(this, skin);
        scope.Listen<ISkinUnlockableRemovedListener>(this, skin);
    }

    protected override bool IsOffered => Skin.isSkinUnlockable;

    protected override void Take() => TakeForBreak("unlock_progress_skin");

    public void OnSkinUnlockable(GameEntity entity) => UpdateOffer();

    public void OnSkinUnlockableRemoved(GameEntity entity) => UpdateOffer();
}
