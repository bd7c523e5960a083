/*
 * Lets a developer option switch the campaign of the running service; the saved kind stays as it
 * is.
 */
using System.ComponentModel;
using Tormel.Game.Base.Developer;

namespace Tormel.Game.Base.Analytics.Attribution;

[Category("Ads")]
public sealed class AttributionCheats : ICorvaneDebugOption
{
    public bool IsCpeCampaign
    {
        get => AttributionService.Instance.IsCpeCampaign;
        set => AttributionService.Instance.IsCpeCampaign = value;
    }
}
