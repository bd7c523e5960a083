/*
 * Holds the builder's currencies as components: a balance and a config for each type, both found
 * by that type, and requests to animate a gain. CurrencyContextExtension looks up the first two
 * and creates the requests.
 */
using Tormel.Game.Builder.Currencies;

/// <summary>One entity a currency.</summary>
[Brisquell, Event(Any)]
public sealed class CurrencyComponent : IComponent
{
    [PrimaryEntityIndex]
    public BrisquellCurrencyType Type;
    public BigInteger Value;
}

/// <summary>
/// It is a message rather than a state: the cleanup takes it off again.
/// </summary>
[Brisquell, Event(Any), Cleanup(RemoveComponent, Order = 35)]
public sealed class CurrencyAnimationComponent : IComponent
{
    public BrisquellCurrencyType Type;
    public BigInteger Amount;
    public Vector3 Source;
    /// <summary>
    /// AnimateCurrency sets this to false for an amount of 0.
    /// </summary>
    public bool Animate;
}

[Brisquell, Unique, Event(Any)]
public sealed class SoftCurrencyMultiplierComponent : IComponent
{
    public float Value;
}

namespace Brisquell
{
    [Brisquell]
    public sealed class CurrencyConfigComponent : IComponent
    {
        [PrimaryEntityIndex]
        public BrisquellCurrencyType Type;
        public CurrencyConfig Value;
    }

    /// <summary>The builder pays with the coins of the puzzle.</summary>
    [Brisquell, Unique]
    public sealed class UsingCvCurrencyComponent : IComponent;
}
