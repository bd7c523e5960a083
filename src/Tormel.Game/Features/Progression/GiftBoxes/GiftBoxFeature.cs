using Tormel.Game.Base.Developer;
using Tormel.Game.Features.Progression.GiftBar;

namespace Tormel.Game.Features.Progression.GiftBoxes;

/// <summary>A cleared level shows its gift box first and ends once the player has answered.</summary>
sealed class GiftBoxFeature : Feature
{
    readonly GameContext game;

    public GiftBoxFeature(Contexts contexts)
    {
        game = contexts.game;
        Add(game.On(GameMatcher.BlockingLevelComplete.Added(), Offer));
        Add(game.On(GameMatcher.GiftBoxToCollect.Added(), _ => game.Open<GiftBoxPopup>()));
        Add(game.On(GameMatcher.StartLevel.Added(), _ => GiftBarService.ForgetResult()));
    }

    void Offer(List<GameEntity> blockers)
    {
        foreach (var box in blockers)
            if (box.isGiftBox && !game.isLevelComplete && game.giftBoxToCollectEntity == null)
                box.isGiftBoxToCollect = true;
    }
}

public sealed class GiftBoxCheats : ICorvaneDebugOption
{
    public bool ForceGiftBoxes
    {
        get => Contexts.sharedInstance.game.isGiftBoxForceEnabled;
        set => Contexts.sharedInstance.game.isGiftBoxForceEnabled = value;
    }
}
