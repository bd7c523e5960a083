using Tormel.Game.Features.BattlePass.Rewards;

namespace Tormel.Game.Features.BattlePass.Season;

/// <summary>The season that is over without the player having been told. It is kept until then.</summary>
public static class SeasonEnd
{
    static readonly Saved<Farewell> untold = new("BattlePass.Untold", new("", []));

    static BattlePassContext Passes => Contexts.sharedInstance.battlePass;

    public static bool IsUntold => untold.Exists;

    /// <param name="handedOver">What the player had reached but not taken.</param>
    public static void Note(BattlePassEntity pass, IEnumerable<BattlePassEntity> handedOver) =>
        untold.Value = new(
            pass.battlePassId.Value,
            [.. handedOver.Select(static reward => reward.battlePassRewardLevel.Value)]
        );

    /// <summary>To be told now, once.</summary>
    /// <exception cref="InvalidOperationException">The game has no such season any more.</exception>
    public static (BattlePassEntity Pass, BattlePassEntity[] HandedOver) Take()
    {
        var (id, levels) = untold.Value;
        untold.Delete();
        var pass = Passes.FindBattlePass(id)
            ?? throw new InvalidOperationException($"There is no season called \"{id}\".");
        return (
            pass,
            [
                .. Passes
                    .GetBattlePassRewards(id)
                    .Where(reward =>
                        reward.battlePassType.Value == BattlePassTrackType.Free
                        && levels.Contains(reward.battlePassRewardLevel.Value)
                    ),
            ]
        );
    }

    /// <summary>It isn't over after all.</summary>
    public static void Forget(BattlePassEntity pass)
    {
        if (IsUntold && untold.Value.Season == pass.battlePassId.Value)
            untold.Delete();
    }

    /// <param name="Levels">Whose free rewards were handed over.</param>
    sealed record Farewell(string Season, int[] Levels)
    {
        /// <summary>A damaged record may lack them.</summary>
        public int[] Levels { get; init; } = Levels ?? [];
    }
}
