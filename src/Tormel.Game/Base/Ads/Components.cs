/// <summary>
/// Holds components for the adverts: the tier carries a value, the others tell by their presence
/// alone. The two NoAdsOfferSeenComponent types differ by namespace.
/// </summary>
[App, Unique]
public sealed class InterstitialTierComponent : IComponent
{
    public InterstitialTier Value;
}

/// <summary>A poster between the blocks.</summary>
public sealed class AnzuAdComponent : IComponent;

public sealed class AnzuHorizontalAdComponent : IComponent;

[Unique]
public sealed class NoAdsOfferSeenComponent : IComponent;

namespace Tormel
{
    [Unique]
    public sealed class NoAdsOfferSeenComponent : IComponent;
}
