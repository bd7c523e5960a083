using System.ComponentModel;
using Tormel.Game.Services.Developer;

namespace Tormel.Game.Services.Analytics.Attribution;

[Category("Ads")]
public sealed class AttributionCheats : ICorvaneDebugOption
{
    public bool IsCpeCampaign
    {
        get => AttributionService.Instance.IsCpeCampaign;
        set => AttributionService.Instance.IsCpeCampaign = value;
    }
}
