using Tormel.Game.Features.MainTrack.Ending;
using Tormel.Game.Features.Skins.Progress;

namespace Tormel.Game.Features.BattlePass.Tokens;

/// <summary>
/// In some seasons each new level of the main track brings tokens, and coins with them. They are owed from the win on and paid by
/// its popup, or at the next start.
/// </summary>
static class LevelTokens
{
    const string Source = "LevelComplete_coin_multiplier";

    static readonly Saved<int> owed = new("BattlePass.LevelTokens", 0);

    static BattlePassContext Passes => Contexts.sharedInstance.battlePass;

    static BattlePassEntity? Season =>
        Passes.GetFirstActiveBattlePass(static season => season.ReceiveTokensFromLevelComplete);

    /// <summary>Tokens that wait to be paid.</summary>
    public static int Owed => owed.Exists ? owed.Value : 0;

    /// <summary>They bring coins wherever the way to the next prize doesn't end.</summary>
    public static bool BringCoins => Owed > 0 && !SkinTrack.Row.IsReached;

    /// <summary>What is written beside the coins.</summary>
    public static (string Icon, int Amount)? Besides =>
        Owed > 0 && Season is { } pass ? (pass.battlePassConfig.Value.Look.Token, Owed) : null;

    public static void Owe()
    {
        if (
            !LevelService.IsMainTrack
            || !LevelService.IsNewWork
            || Season is not { } pass
            || !pass.NeedsTokens()
        )
            return;
        owed.Value = pass.battlePassConfig.Value.TokenFromLevelComplete;
        if (BringCoins)
            LevelEndCoins.Owe();
    }

    /// <param name="times">More than 1 after a break.</param>
    public static void Pay(int times = 1)
    {
        if (Owed == 0)
            return;
        if (Season?.battlePassConfig.Value is { } season)
            Passes.CreateTokensReceivedEntity(season, Owed * times, Source, multiplier: 1);
        owed.Delete();
    }
}
