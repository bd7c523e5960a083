using Tormel.Game.Features.MainTrack.Ending;

namespace Tormel.Game.Features.Progression.GiftBar;

/// <summary>The end of a level with nothing but the gift on its way, for levels that have no skin track.</summary>
[ViewAsset(nameof(LevelCompleteGiftPopup))]
public sealed class LevelCompleteGiftPopup : LevelCompletePopup
{
    protected override void AddRewards()
    {
        var gift = new GiftBarRow(Scope);
        Add(Pop(0.5f, gift));
        At(0.7f, gift.FillUp);
        AddCoins();
        AddGoals();
    }
}
