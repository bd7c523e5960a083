/*
 * Sorts the player's campaign into a kind and reports it as a user property. Init takes the saved
 * kind first, then an answer the source already has, and otherwise waits for its event.
 * UpdateAttribution logs each answer, but only the first one is sorted and saved.
 */
namespace Tormel.Game.Base.Analytics.Attribution;

public enum CampaignType
{
    /// <summary>
    /// Saved by number, so the numbers must keep their meaning.
    /// </summary>
    Other = 0,
    Cpe = 1,
    Roas = 2,
}

/// <summary>The kind of campaign that brought the player. It is found out once and kept.</summary>
public sealed class AttributionService
{
    /// <summary>
    /// Ask Exists, not the value: a saved 0 is a real answer, Other.
    /// </summary>
    static readonly Saved<int> saved = new("Corvane.Campaign.Type", 0);

    static AttributionService? instance;

    static AttributionService() => Statics.OnReset(static () => instance = null);

    public static AttributionService Instance => instance ??= new AttributionService();

    public CampaignType Campaign
    {
        get;
        set
        {
            // Setting it reports but does not save. Roas is reported as "other" too.
            field = value;
            Tracking.Instance.SetFirebaseUserProperty(
                "campaign_type",
                value == CampaignType.Cpe ? "cpe" : "other"
            );
        }
    }

    public bool IsCpeCampaign
    {
        get => Campaign == CampaignType.Cpe;
        set => Campaign = value ? CampaignType.Cpe : CampaignType.Other;
    }

    public bool IsRoasCampaign => Campaign == CampaignType.Roas;

    public void Init(IAdjustService source)
    {
        if (saved.Exists)
            Campaign = (CampaignType)saved.Value;
        else if (source.Attribution is { } record)
            UpdateAttribution(record);
        else
            source.AttributionChanged += UpdateAttribution;
    }

    /// <summary>Each answer is noted down, the first one decides.</summary>
    void UpdateAttribution(AttributionRecord record)
    {
        Tracking.Instance.Track(
            "campaign_details",
            ("campaign", record.Campaign ?? ""),
            ("medium", record.Adgroup),
            ("source", record.Network)
        );
        if (saved.Exists)
            return;
        Campaign = TypeOf(record.Campaign ?? "");
        saved.Value = (int)Campaign;
    }

    /// <summary>
    /// The order decides when several marks fit: "ROAS_top" is Cpe, because "_top" is looked for
    /// before "roas". Case does not matter, and an empty name gives Other.
    /// </summary>
    static CampaignType TypeOf(string campaign)
    {
        if (Has("-cpe") || Has("_top"))
            return CampaignType.Cpe;
        return Has("roas") ? CampaignType.Roas : CampaignType.Other;

        bool Has(string mark) => campaign.Contains(mark, StringComparison.OrdinalIgnoreCase);
    }
}
