using Tormel.Game.Blocks.Skins;
using Tormel.Game.Features.Skins.Collection;

namespace Tormel.Game.Features.Modes.Endless.LevelUp;

/// <summary>Prizes for so many cleared blocks in all visits together.</summary>
static class EndlessMilestones
{
    /// <param name="Last">The one before, or 0.</param>
    public readonly record struct Milestone(int Last, int Next, int Coins);

    /// <summary>The first one beyond so many blocks. After the last one they go on in its steps.</summary>
    public static Milestone After(int blocks)
    {
        var goals = Configs.TormelEndless.EndlessMilestones;
        var coins = Configs.TormelEndless.MilestoneFallbackCurrencies;
        var (last, next, index) = (0, goals[0], 0);
        while (next <= blocks)
        {
            index++;
            (last, next) = (
                next,
                index < goals.Length ? goals[index] : next + goals[^1] - goals[^2]
            );
        }
        return new(last, next, coins.Length == 0 ? 0 : coins[Math.Min(index, coins.Length - 1)]);
    }

    /// <summary>The skin that comes next; coins take its place when all are won.</summary>
    public static SkinData? NextSkin =>
        SkinService
            .GetLockedSkins(SkinUnlockType.EndlessMilestone, static skin => !skin.isSkinUnlockable)
            .FirstOrDefault();
}
