/*
 * Gives a puzzle piece while some are missing, and otherwise pays 100 coins.
 */
using Tormel.Game.Features.Progression.MysteryBox;
using Tormel.Game.Features.Progression.Puzzles;

namespace Tormel.Game.Features.BattlePass.Rewards;

/// <summary>A piece of a puzzle, or coins when the player has all of them.</summary>
public sealed record PuzzleReward : IBattlePassRewardConfiguration
{
    public string RewardName => "PuzzlePiece";

    public RewardFace Face => new("puzzle", Localization.KeyTormelBattlePassPuzzleName);

    public int CoinsInstead => PuzzleService.HasMissingPieces ? 0 : 100;

    public void Grant(GrantBattlePassRewardRequest request)
    {
        var place = request.Season.TrackingId;
        var method = request.IsPremium ? "premium" : "free";
        // Give stands before the popup check on purpose: the piece must be given even when no
        // popup may open. The popup also stays away when Give returns null.
        if (CoinsInstead is > 0 and var coins)
            CurrencyService.Pay(coins, place, request.Position, "battle_pass_reward");
        else if (
            PuzzleService.Give(place, $"{place}_{method}") is { } piece
            && request.CanOpenPopup
        )
            MysteryBoxPopupView.Show(piece);
    }
}
