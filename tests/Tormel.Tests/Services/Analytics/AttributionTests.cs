using Tormel.Game.Services.Analytics;
using Tormel.Game.Services.Analytics.Attribution;
using Xunit;

namespace Tormel.Tests.Services.Analytics;

public sealed class AttributionTests
{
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
        source.Answer(new("x-cpe", "group", "network"));
        Assert.Equal(type, AttributionService.Instance.Campaign);
        Assert.Equal(told, EventLog.Instance.UserProperties["campaign_type"]);
        Assert.Equal(2, EventLog.Instance.Events.Count(e => e.Name == "campaign_details"));
        Assert.Equal((int)type, host.Store.GetInt("Corvane.Campaign.Type", -1));
    }

    sealed class Source : IAdjustService
    {
        public AttributionRecord? Attribution => null;

        public event Action<AttributionRecord>? AttributionChanged;

        public void Answer(AttributionRecord record) => AttributionChanged?.Invoke(record);
    }
}
