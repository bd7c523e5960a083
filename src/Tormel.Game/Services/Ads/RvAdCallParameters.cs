using Tormel.Game.Services.Analytics;

namespace Tormel.Game.Services.Ads;

/// <summary>A request for a rewarded break: what it pays, where it was offered and what its events tell.</summary>
public readonly record struct RvAdCallParameters(
    RewardedAdCategory AdCategory,
    RewardedAdSource AdSource,
    string Item,
    int Level,
    string Feature,
    string AdLocation,
    string Details = ""
)
{
    public Params? BaseParams { get; init; }
}
