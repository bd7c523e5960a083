using Tormel.Game;
using Tormel.Game.Builder.Experts;
using Xunit;

namespace Tormel.Tests.Builder;

/// <summary>People with skills. They are off as shipped, so the values of a server turn them on.</summary>
public sealed class ExpertTests
{
    const string On = """{"BrisquellExperts_ExpertsEnabled":true}""";

    static BrisquellContext Builder => OpenBoard.Builder;
    static Contexts Contexts => OpenBoard.Contexts;

    static ExpertRoasterData Expert(string id, float chance, string needs = "", int amount = 0) =>
        new(id, [new(ExpertSkillType.IncreaseGoldProfitFromHouses, new(needs, amount), chance)]);

    static float Income
    {
        get
        {
            var factor = 1f;
            ExpertService.TryApplySoftCurrencyMultiplier(Contexts, ref factor);
            return factor;
        }
    }

    [Fact]
    public void Skills_count_for_those_at_work_and_ask_for_company()
    {
        using var board = new OpenBoard(remoteValues: On);
        ExpertService.UpdateRoaster(Contexts, Expert("expert-baker", 0.2f, "expert-mason", 1));
        Assert.Equal(1, Income, 0.001);
        ExpertService.UpdateRoaster(Contexts, Expert("expert-mason", 0.1f));
        Assert.Equal(1.3, Income, 0.001);
        ExpertService.UpdateRoaster(Contexts, Expert("expert-clerk", 0.4f));
        ExpertService.UpdateRoaster(Contexts, Expert("expert-gardener", 1));
        // There are three places.
        Assert.Equal(1.7, Income, 0.001);
        ExpertService.AssignExpertToRoasterFromCollection(Contexts, 0, 1);
        Assert.Equal(2.4, Income, 0.001);
        Assert.Equal("expert-mason", Builder.expertCollection.Value.Single().ExpertId);
        board.Game.Step(2);
        board.Crash();
        Assert.Equal(2.4, Income, 0.001);
        ExpertService.UnassignExpertFromRoaster(Contexts, 1);
        Assert.Equal(1.4, Income, 0.001);
        Assert.Equal(2, Builder.expertCollection.Value.Count);
    }

    [Fact]
    public void An_expert_adds_to_what_a_boost_makes_of_a_full_stack()
    {
        using var board = new OpenBoard(remoteValues: On);
        board.Clear();
        var usual = Builder.configMap.EvolutionRewards[2].Xp;
        Builder.ReplaceEvolutionXpMultiplier(1, 3);
        ExpertService.UpdateRoaster(
            Contexts,
            new("expert-baker", [new(ExpertSkillType.ChanceToDoubleXpFromMerges, new("", 0), 1)])
        );
        OpenBoard.Put("wood-1", 3, 0, stack: 2);
        OpenBoard.Put("wood-1", 0, 0, stack: 2).isActivatedBoardObject = true;
        board.Game.Step(2);
        Assert.Equal(usual * (3 + 2), Builder.playerXp.Value);
    }

    [Theory]
    [InlineData(0, 0, 1)]
    [InlineData(1, 39, 0)]
    [InlineData(1, 40, 1)]
    public void Experts_come_with_what_they_cost_or_not_at_all(int option, int gems, int atLeast)
    {
        using var board = new OpenBoard(remoteValues: On);
        OpenBoard.Gems = gems;
        var offer = Configs.BrisquellStore.ExpertShopOptions[option];
        Builder.CreateEntity().AddRequestExpertOfferPurchase(offer);
        // The free one comes once a day.
        Builder.CreateEntity().AddRequestExpertOfferPurchase(offer);
        board.Game.Step(2);
        board.Crash();
        var hired = Builder.expertRoaster.Value.Count(static expert => !expert.IsNone);
        Assert.InRange(hired, atLeast, atLeast * 2);
        Assert.Equal(atLeast > 0 ? 0 : gems, OpenBoard.Gems);
    }
}
