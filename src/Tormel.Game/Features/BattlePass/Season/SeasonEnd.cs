using Tormel.Game.Features.BattlePass.Rewards;

namespace Tormel.Game.Features.BattlePass.Season;

/// <summary>
/// The season that is over without the player having been told. What was reached for free and not taken waits with it, and is
/// handed over before the player's eyes.
/// </summary>
public static class SeasonEnd
{
    static readonly Saved<Farewell> untold = new("BattlePass.Untold", new());

    static BattlePassContext Passes => Contexts.sharedInstance.battlePass;

    /// <summary>Nobody says goodbye to a season that the game doesn't have any more.</summary>
    public static bool IsUntold => Season != null;

    public static BattlePassEntity? Season => Passes.FindBattlePass(untold.Value.Season);

    public static BattlePassEntity[] Rewards =>
        Season is not { } pass
            ? []
            :
            [
                .. Passes
                    .GetAvailableRewards(pass.battlePassId.Value)
                    .Where(static reward => reward.battlePassType.Value == BattlePassTrackType.Free)
                    .OrderBy(static reward => reward.battlePassRewardLevel.Value),
            ];

    public static void Note(BattlePassEntity pass)
    {
        // Another one has gone by since, and still nobody was there to be told.
        if (IsUntold)
            HandOver(Vector2.Zero);
        untold.Value = new(pass.battlePassId.Value);
    }

    /// <summary>The player is told, once, and has all that was reached.</summary>
    /// <param name="from">Where coins fly from.</param>
    public static void HandOver(Vector2 from)
    {
        foreach (var reward in Rewards)
            BattlePassService.ClaimReward(
                // What was in a box would remain a secret.
                new(reward, from, reward.battlePassRewardData.Value is MysteryBoxReward)
            );
        untold.Delete();
    }

    /// <summary>It isn't over after all.</summary>
    public static void Forget(BattlePassEntity pass)
    {
        if (IsUntold && untold.Value.Season == pass.battlePassId.Value)
            untold.Delete();
    }

    /// <param name="Season">Empty when a damaged record lacks it.</param>
    sealed record Farewell(string Season = "");
}
