/*
 * Ties a chip to one currency. It listens from creation until it is destroyed, but has a target
 * entity for icons only while enabled. A balance event or a new enabling leads to a count that
 * ends with the last icon, or to a jump.
 */
using Tormel.Game.Base.Ui.FlyingIcons;

namespace Tormel.Game.Base.Wallet;

/// <summary>
/// Keeps a chip at the balance of a currency: <c>CurrencyCounter.Create("tokens")</c>. While it can be seen, what was won
/// flies to it and it counts up meanwhile; any other change shows at once.
/// </summary>
public sealed class CurrencyCounter(Chip chip, string currency)
    : Behaviour,
        IAnyCurrencyBalanceChangedListener
{
    readonly Scope scope = Host.Current.Scope.Child("counter");
    readonly FlyingParticleType look = CurrencyLook.Of(currency);
    GameEntity? target;

    static GameContext Game => Contexts.sharedInstance.game;

    int Balance => CurrencyService.GetBalance(currency);

    public static Chip Create(string currency, float height = 92)
    {
        var icon = CurrencyLook.Of(currency).Icon;
        var chip = new Chip(icon, CurrencyService.GetBalance(currency), height);
        chip.Add(new CurrencyCounter(chip, currency));
        return chip;
    }

    protected override void OnCreate() => scope.Listen<IAnyCurrencyBalanceChangedListener>(this);

    protected override void OnEnable()
    {
        target = Game.CreateEntity();
        target.AddTargetFlyingParticles(look, () => chip.Icon.ScreenRect.Center);
        // Changes are ignored while disabled, so the label catches up here, in step with icons
        // that are still in the air.
        if (FlyingIcons.TimeLeft(look.Icon) is > 0 and var left)
            CountTo(Balance, left);
        else
            Show();
    }

    protected override void OnDisable()
    {
        // The entity may have ended before the chip is disabled.
        if (target is { isEnabled: true })
            target.isDestroyed = true;
        target = null;
    }

    protected override void OnDestroy() => scope.End();

    public void OnAnyCurrencyBalanceChanged(GameEntity entity, string currencyId, int amount)
    {
        // A null target means that the chip is disabled; OnEnable will read the balance anew.
        if (currencyId == currency && target != null)
            Show();
    }

    void Show()
    {
        var balance = Balance;
        // Only a rise with a flight about to start is counted; losses and gains without icons
        // jump.
        if (balance > chip.Label.Value && IsFlying())
            CountTo(balance, FlyingIcons.Duration(balance - chip.Label.Value));
        else if (balance != chip.Label.Value)
            chip.Label.JumpTo(balance);
    }

    bool IsFlying()
    {
        foreach (var start in Game.GetGroup(GameMatcher.StartFlyingParticles))
            if (start.startFlyingParticles.Type == look)
                return true;
        return false;
    }

    /// <summary>Counts while the icons arrive.</summary>
    /// <param name="landed">Seconds until the last one does.</param>
    void CountTo(int balance, float landed)
    {
        // The count ends when the last icon lands. With 1.5 seconds left and a delay of 0.4 it
        // waits 1.1 and counts for 0.4; with 0.3 left it starts at once and takes 0.3.
        var seconds = Math.Min(landed, Configs.Currency.FlyingMoneyDelay);
        chip.Label.CountTo(balance, seconds, after: landed - seconds);
    }
}
