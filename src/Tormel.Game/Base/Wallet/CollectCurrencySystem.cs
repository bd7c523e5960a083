/*
 * Turns a win of coins into a flight of icons. CollectCurrency has already raised the balance when
 * its entity arrives here, so this pass only decides whether and from where icons start. Each
 * entity is marked as destroyed afterwards, flight or not.
 */
using Tormel.Game.Base.Ui.FlyingIcons;

namespace Tormel.Game.Base.Wallet;

/// <summary>Lets coins fly from where they were won.</summary>
sealed class CollectCurrencySystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(
        contexts.game,
        GameMatcher.AllOf(GameMatcher.CurrencyAmount, GameMatcher.CurrencyCollected).Added()
    )
{
    protected override bool Filter(GameEntity entity) =>
        entity is { hasCurrencyAmount: true, isCurrencyCollected: true };

    protected override void Execute(List<GameEntity> entities)
    {
        foreach (var won in entities)
        {
            // Without a start point there is no flight. The cap limits icons, not money: with a
            // cap of 10, a win of 250 sends 10.
            if (Source(won) is { } source)
                contexts
                    .game.CreateEntity()
                    .AddStartFlyingParticles(
                        FlyingParticleType.Currency,
                        source,
                        Math.Min(won.currencyAmount.Value, Configs.Currency.FlyingMoneyParticles)
                    );
            won.isDestroyed = true;
        }
    }

    /// <summary>The screen point that it was won at, if anybody has said so.</summary>
    internal static Vector2? Source(GameEntity won)
    {
        // A screen point wins over a place in the level, which needs a main camera to be
        // converted.
        if (won.hasCurrencySourceScreen)
            return won.currencySourceScreen.Value;
        if (!won.hasCurrencySourceWorld || Host.Current.Scene.MainCamera is not { } camera)
            return null;
        var point = camera.WorldToScreen(won.currencySourceWorld.Value);
        return new(point.X, point.Y);
    }
}
