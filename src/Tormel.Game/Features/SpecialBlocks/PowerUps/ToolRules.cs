namespace Tormel.Game.Features.SpecialBlocks.PowerUps;

/// <summary>What the tuning says about a tool.</summary>
/// <param name="MinLevel">First level with it, counted from 1; below 0 = never.</param>
/// <param name="MostBlocksToTeach">Its lesson waits until so few blocks are left.</param>
/// <param name="BreakGives">Uses for a break; 0 where none is offered.</param>
/// <param name="RestSeconds">Seconds until the next one.</param>
/// <param name="Price">In coins; null where coins don't buy it.</param>
readonly record struct ToolRules(
    bool Enabled,
    int MinLevel,
    int MostBlocksToTeach,
    int BreakGives,
    int RestSeconds,
    int? Price = null
)
{
    public static ToolRules Of(IPowerUpConfig config) =>
        new(
            config.Enabled,
            config.MinLevel,
            config.WaitForBlockCount ? config.BlockCountToWait : int.MaxValue,
            config.RvRewardAmount,
            config.RechargeTimeSeconds
        );
}
