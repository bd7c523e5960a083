/*
 * Gives a puzzle piece as a pass reward, or 100 coins instead. GetFace foretells which by the
 * missing pieces, while Grant goes by what PuzzleService.Give returns.
 */
using Tormel.Game.Progression.MysteryBox;
using Tormel.Game.Progression.Puzzles;

namespace Tormel.Game.BattlePass.Rewards;

/// <summary>A piece of a puzzle, or coins when the player has all of them.</summary>
public sealed record PuzzleReward : IBattlePassRewardConfiguration
{
    const int CoinsInstead = 100;

    public string RewardName => "PuzzlePiece";

    /// <summary>
    /// A taken reward keeps the puzzle face, since its own piece may have been the last one
    /// missing.
    /// </summary>
    public RewardFace GetFace(bool isTaken) =>
        isTaken || PuzzleService.HasMissingPieces
            ? new("puzzle", Localization.KeyTormelBattlePassPuzzleName)
            : RewardFace.Coins(CoinsInstead);

    public void Grant(GrantBattlePassRewardRequest request)
    {
        var place = request.Season.TrackingId;
        var method = request.IsPremium ? "premium" : "free";
        // Null means that no piece was given, and only then are coins paid.
        if (PuzzleService.Give(place, $"{place}_{method}") is not { } piece)
            CurrencyService.Pay(CoinsInstead, place, request.Position, "battle_pass_reward");
        else if (request.CanOpenPopup)
            MysteryBoxPopupView.Show(piece);
    }
}
