namespace Tormel.Game.Features.Skins.Selection;

/// <summary>Costs a short break.</summary>
sealed class SkinSelectionRewardedUnlockView(Scope scope, GameEntity skin)
    : SkinSelectionOfferView(scope, skin, Kit.Icon("video", 52))
{
    protected override void Take() => TakeForBreak("skin_unlock_rewarded");
}
