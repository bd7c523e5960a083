using Tormel.Game.Ui.FlyingIcons;

namespace Tormel.Game.Progression.Wallet;

/// <summary>
/// Keeps a chip at the number of coins. While it can be seen, coins that were won fly to it and it counts up meanwhile;
/// any other change shows at once.
/// </summary>
public sealed class CoinCounter(Chip chip) : Behaviour, IAnyCurrencyBalanceChangedListener
{
    readonly Scope scope = Host.Current.Scope.Child("coin counter");
    GameEntity? target;

    static GameContext Game => Contexts.sharedInstance.game;

    public static Chip Create(float height = 92)
    {
        var chip = new Chip("coin", WalletSaves.Coins.Value, height);
        chip.Add(new CoinCounter(chip));
        return chip;
    }

    protected override void OnCreate() => scope.Listen<IAnyCurrencyBalanceChangedListener>(this);

    protected override void OnEnable()
    {
        target = Game.CreateEntity();
        target.AddTargetFlyingParticles(FlyingParticleType.Currency, () =>
            chip.Icon.ScreenRect.Center
        );
        if (FlyingIcons.TimeLeft(FlyingParticleType.Currency.Icon) is > 0 and var left)
            CountTo(WalletSaves.Coins.Value, left);
        else
            Show();
    }

    protected override void OnDisable()
    {
        if (target is { isEnabled: true })
            target.isDestroyed = true;
        target = null;
    }

    protected override void OnDestroy() => scope.End();

    public void OnAnyCurrencyBalanceChanged(GameEntity entity, string currencyId, int amount)
    {
        if (currencyId == CurrencyService.GoldCurrencyId && target != null)
            Show();
    }

    void Show()
    {
        var coins = WalletSaves.Coins.Value;
        if (coins > chip.Label.Value && AreCoinsFlying())
            CountTo(coins, FlyingIcons.Duration(coins - chip.Label.Value));
        else if (coins != chip.Label.Value)
            chip.Label.JumpTo(coins);
    }

    static bool AreCoinsFlying() =>
        Game.GetGroup(GameMatcher.StartFlyingParticles)
            .Any(static start => start.startFlyingParticles.Type == FlyingParticleType.Currency);

    /// <summary>Counts while the coins arrive.</summary>
    /// <param name="landed">Seconds until the last one does.</param>
    void CountTo(int coins, float landed)
    {
        var seconds = Math.Min(landed, Configs.Currency.FlyingMoneyDelay);
        chip.Label.CountTo(coins, seconds, after: landed - seconds);
    }
}
