using Tormel.Game.Features.Progression.GiftBoxes;
using Tormel.Game.Features.Progression.MysteryBox;

namespace Tormel.Game.Features.Progression.GiftBar;

/// <summary>The bar is full: here is its gift. Whoever leaves it begins with an empty bar.</summary>
[ViewAsset("GiftBoxPopUp")]
public sealed class GiftBarPopup : GiftPopup
{
    static IGiftBoxConfig Config => Configs.GiftBox;

    protected override bool IsFree => GiftBarService.IsNextFree;

    protected override bool HidesButton => Config.HideAdButton;

    protected override int TapsToOpen => 1;

    protected override (float Take, float Lose) Delays => (0.5f, 1.5f);

    protected override Treasure Earn() => GiftBarService.Earn();

    protected override void Refuse() => GiftBarService.Refuse();

    protected override void Pay(int times) => GiftBarService.Pay(BoxMiddle);

    /// <summary>The bar behind it shows what came out.</summary>
    public override void OnDestroyed(GameEntity entity)
    {
        base.OnDestroyed(entity);
        var (skin, coins) = (Treasure?.SkinId, Treasure?.Coins ?? 0);
        Contexts.game.ReplaceGiftBoxResult(
            skin ?? (coins > 0 ? "coin" : ""),
            Treasure != null,
            skin != null ? GiftBoxRewardType.Skin
                : coins > 0 ? GiftBoxRewardType.Coin
                : GiftBoxRewardType.None,
            coins
        );
        Tracking.Instance.TrackGiftBar(Contexts.game.giftBoxResult);
    }
}
