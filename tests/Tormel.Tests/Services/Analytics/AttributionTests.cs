/*
 * Checks that the first attribution answer settles the campaign type, and that a player's value
 * figures outlive a restart. The first test pushes records through a hand-driven source, then
 * reads the outcome from the service, the event log and the store. The second runs two hosts in
 * turn on one store, so the later one can pick up what the earlier one wrote.
 */
using Tormel.Engine.Storage;
using Tormel.Game.Base.Analytics;
using Tormel.Game.Base.Analytics.Attribution;
using Tormel.Game.Base.Analytics.Revenue;
using Xunit;

namespace Tormel.Tests.Services.Analytics;

public sealed class AttributionTests
{
    /// <summary>
    /// A name holding both words, "roas-cpe-1", counts as Cpe. Roas is a type of its own in the
    /// game but is told to analytics as "other", and a null name falls to Other.
    /// </summary>
    [Theory]
    [InlineData("Summer_TOP_DE", CampaignType.Cpe, "cpe")]
    [InlineData("roas-cpe-1", CampaignType.Cpe, "cpe")]
    [InlineData("Winter ROAS", CampaignType.Roas, "other")]
    [InlineData("word of mouth", CampaignType.Other, "other")]
    [InlineData(null, CampaignType.Other, "other")]
    public void The_first_answer_decides_for_good(string? campaign, CampaignType type, string told)
    {
        using var host = GameHost.Start();
        Tracking.Instance.Init();
        var source = new Source();
        AttributionService.Instance.Init(source);
        Assert.Empty(EventLog.Instance.UserProperties);

        source.Answer(new(campaign, "group", "network"));
        // This name carries "cpe", so a late overwrite would show in the rows that expect Roas or
        // Other. The answer is still logged, hence two campaign_details events.
        source.Answer(new("x-cpe", "group", "network"));
        Assert.Equal(type, AttributionService.Instance.Campaign);
        Assert.Equal(told, EventLog.Instance.UserProperties["campaign_type"]);
        Assert.Equal(2, EventLog.Instance.Events.Count(e => e.Name == "campaign_details"));
        Assert.Equal((int)type, host.Store.GetInt("Corvane.Campaign.Type", -1));
    }

    [Fact]
    public void What_a_player_has_brought_is_kept_as_it_was_written()
    {
        var store = new MemoryStore();
        using (GameHost.Start(store))
        {
            Assert.Equal(-1, LtvManager.GetInstance().ConversionValue);
            LtvManager.GetInstance().UpdateConversionValue(37);
            LtvManager.GetInstance().UpdateRevenue(0.5f);
            LtvManager.GetInstance().UpdateRevenue(0.25f);
        }
        using var later = GameHost.Start(store);
        var ltv = LtvManager.GetInstance();
        // 0.5 and 0.25 add up exactly in binary, so the float needs no tolerance.
        Assert.Equal((37, 0.75f, false), (ltv.ConversionValue, ltv.LifeTimeRevenue, ltv.IsBuyer));
    }

    sealed class Source : IAdjustService
    {
        public AttributionRecord? Attribution => null;

        public event Action<AttributionRecord>? AttributionChanged;

        public void Answer(AttributionRecord record) => AttributionChanged?.Invoke(record);
    }
}
