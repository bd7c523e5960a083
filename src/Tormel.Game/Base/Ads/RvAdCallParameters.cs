namespace Tormel.Game.Base.Ads;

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
    /// <summary>What the event of a finished break tells besides.</summary>
    public Params? BaseParams { get; init; }

    public static RvAdCallParameters For(AdCallParameters place) =>
        new(
            RewardedAdCategory.Other,
            RewardedAdSource.Other,
            Item: "",
            Level: -1,
            place.Feature,
            place.AdLocation,
            place.Details
        );
}
