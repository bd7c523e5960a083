using Tormel.Game.Features.BattlePass.TokenBlocks;

namespace Tormel.Game.Features.BattlePass.Tokens;

/// <summary>
/// Tokens from a block are the player's as soon as it is collected: those whose popup was still open when the game ended are
/// paid at the next start.
/// </summary>
static class BlockTokens
{
    static readonly Saved<int> owed = new("BattlePass.BlockTokens", 0);

    static BattlePassContext Passes => Contexts.sharedInstance.battlePass;

    public static void Owe(int tokens) => owed.Value += tokens;

    /// <summary>They are being paid.</summary>
    public static void Settle() => owed.Delete();

    public static void PayLeft()
    {
        if (owed.Value == 0)
            return;
        if (Passes.GetFirstActiveBattlePass(static season => season.SpawnTokenBlocks) is { } pass)
            Passes.CreateTokensReceivedEntity(
                pass.battlePassConfig.Value,
                owed.Value,
                TokenBlockPopup.TokenSource,
                multiplier: 0
            );
        Settle();
    }
}
