using Tormel.Game.Base.Ui.FlyingIcons;
using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Formats;

namespace Tormel.Game.Builder.Stage;

/// <summary>
/// Keeps a chip at what the player owns. What is spent is gone at once; what is won flies in first.
/// </summary>
sealed class CurrencyCounter(Chip chip, BrisquellCurrencyType type, float worthOfIcon)
    : Behaviour,
        IAnyCurrencyAnimationListener
{
    const int MostIcons = 12;

    static readonly List<CurrencyCounter> all = [];

    readonly Scope scope = Host.Current.Scope.Child("currency counter");

    BrisquellCurrencyType Type => type;

    static BrisquellContext Builder => Contexts.sharedInstance.brisquell;

    /// <param name="worthOfIcon">One icon flies for so much.</param>
    public static Chip Create(
        BrisquellCurrencyType type,
        string icon,
        float worthOfIcon,
        Action? more
    )
    {
        var chip = new Chip(icon, 0, 88, more);
        chip.Add(new CurrencyCounter(chip, type, worthOfIcon));
        return chip;
    }

    static CurrencyCounter() => Statics.OnReset(all.Clear);

    protected override void OnCreate()
    {
        all.Add(this);
        scope.Listen<IAnyCurrencyAnimationListener>(this);
    }

    protected override void OnDestroy()
    {
        all.Remove(this);
        scope.End();
    }

    /// <summary>A screen that covers the board has counters of its own.</summary>
    bool IsInFront => all.FindLast(counter => counter.Type == type) == this;

    protected override void OnUpdate()
    {
        var now = Amount;
        if (now == chip.Label.Value)
            return;
        var left = now > chip.Label.Value ? FlyingIcons.TimeLeft(chip.Icon.Sprite) : 0;
        chip.Label.CountTo(now, seconds: 0.4f, after: Math.Max(0, left - 0.4f));
    }

    // Only a comparison with a small number leaves no garbage.
    static long ToLong(BigInteger amount) =>
        amount <= int.MaxValue ? (long)amount : (long)BigInteger.Min(amount, long.MaxValue);

    long Amount => ToLong(Builder.GetCurrency(type));

    public void OnAnyCurrencyAnimation(
        BrisquellEntity entity,
        BrisquellCurrencyType animated,
        BigInteger amount,
        Vector3 source,
        bool animate
    )
    {
        if (animated != type || !animate || !IsInFront)
            return;
        var count = (int)Math.Clamp(MathF.Ceiling(amount.AsInt() / worthOfIcon), 1, MostIcons);
        FlyingIcons.Send(
            chip.Icon.Sprite,
            new(source.X, source.Y),
            () => chip.IsAlive ? chip.Icon.ScreenRect.Center : default,
            count
        );
        Sounds.Play(Builder.GetCurrencyConfig(type).GainAudio);
    }
}
