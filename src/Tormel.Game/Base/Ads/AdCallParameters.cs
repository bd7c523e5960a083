namespace Tormel.Game.Base.Ads;

/// <summary>Where a break is offered: the feature, the place in it, and a detail such as the popup's button.</summary>
public readonly record struct AdCallParameters(
    string Feature,
    string AdLocation,
    string Details = ""
);
