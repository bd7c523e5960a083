using Tormel.Game.Builder.Boosts;
using Tormel.Game.Builder.Camera;
using Tormel.Game.Builder.Events;
using Tormel.Game.Builder.Experts;
using Tormel.Game.Builder.Level;
using Tormel.Game.Builder.Objects;
using Tormel.Game.Builder.Upgrades;

namespace Tormel.Game.Builder.Evolution;

/// <summary>Experience for a full stack, or points on the board of an event. It goes by the level of the new thing.</summary>
sealed class EvolutionReward(Contexts contexts)
{
    readonly BrisquellContext builder = contexts.brisquell;

    /// <param name="place">Where it comes from, in the builder's world.</param>
    public void Give(BoardObjectConfig old, BoardObjectConfig evolved, Vector3 place)
    {
        if (!builder.configMap.EvolutionRewards.TryGetValue(evolved.Level, out var reward))
            return;
        var source = BoardCamera.WorldToScreen(builder, place);
        if (PlayerLevelService.CanGainXp(contexts))
            GiveXp(old.Id, reward.Xp, source);
        if (PlayerLevelService.CanGainPoints(contexts))
            GivePoints(reward.Points, source);
    }

    void GiveXp(string oldId, int xp, Vector3 source)
    {
        var (often, times) = Multiplier;
        TemporaryUpgradesService.TryIncreaseEvolutionXpMultiplierChance(contexts, oldId, ref often);
        GenericBoosterService.TryIncreaseXpMultiplierChance(contexts, ref often);
        var expert = 0f;
        ExpertService.TryIncreaseEvolutionXpMultiplierChance(contexts, ref expert);
        var isMultiplied = RandomService.Game.Bool(often);
        var hasExpertHelped = RandomService.Game.Bool(expert);
        var amount = xp * (isMultiplied ? times : 1) + (hasExpertHelped ? 2 * xp : 0);
        builder.ReplacePlayerXp(builder.playerXp.Value + amount);
        builder
            .CreateEntity()
            .AddPlayerXpAnimation(
                amount,
                source,
                isMultiplied || hasExpertHelped
                    ? XpAnimationType.Multiplied
                    : XpAnimationType.Standard
            );
    }

    void GivePoints(int points, Vector3 source)
    {
        var (often, times) = Multiplier;
        var isMultiplied = RandomService.Game.Bool(often);
        var amount = points * (isMultiplied ? times : 1);
        builder.ReplacePlayerEventPoints(
            (builder.hasPlayerEventPoints ? builder.playerEventPoints.Value : 0) + amount
        );
        builder
            .CreateEntity()
            .AddPlayerEventPointsAnimation(
                amount,
                source,
                isMultiplied ? PointsAnimationType.Multiplied : PointsAnimationType.Standard
            );
    }

    (float Chance, int Times) Multiplier =>
        builder.hasEvolutionXpMultiplier
            ? (builder.evolutionXpMultiplier.Chance, builder.evolutionXpMultiplier.Multiplier)
            : (0, 1);
}
