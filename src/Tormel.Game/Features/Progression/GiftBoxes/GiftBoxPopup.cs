using Tormel.Game.Features.Progression.MysteryBox;

namespace Tormel.Game.Features.Progression.GiftBoxes;

/// <summary>The gift box that was hidden in the level. However the popup closes, the level ends.</summary>
[ViewAsset("Tormel GiftBoxPopUp")]
public sealed class GiftBoxPopup : GiftPopup
{
    static ITormelGiftBoxConfig Config => Configs.TormelGiftBox;

    protected override bool HidesButton => Config.HideAdButton;

    protected override int TapsToOpen => Config.TapsToOpen;

    protected override (float Take, float Lose) Delays => (Config.ShowDelay, Config.LoseGiftDelay);

    protected override Treasure Earn()
    {
        Tracking.Instance.TrackGiftBox(isOpened: true);
        return GiftBoxService.Open();
    }

    protected override void Refuse() => Tracking.Instance.TrackGiftBox(isOpened: false);

    protected override void Pay(int times) => GiftBoxService.Pay(BoxMiddle);

    /// <summary>The level waits for this.</summary>
    public override void OnDestroyed(GameEntity entity)
    {
        base.OnDestroyed(entity);
        if (Contexts.game.giftBoxToCollectEntity is not { } offered)
            return;
        EndlessGiftBoxes.Count(Contexts.game, offered);
        offered.isGiftBoxToCollect = false;
        offered.isLevelCompleteBlocker = false;
        offered.isDestroyed = true;
    }
}
