/*
 * Credits a currency at once and makes an entity for the icons that follow. Coins go through
 * CollectCurrency, whose entity CollectCurrencySystem turns into a flight; other currencies start
 * their flight directly in Collect. The entity that comes back is thus the win in one case and the
 * flight in the other.
 */
namespace Tormel.Game.Base.Wallet;

/// <summary>Gives the player something and lets its icons fly from where it was won.</summary>
public static class GameContextCurrencyExtensions
{
    public static GameEntity CollectCurrency(this GameContext game, string id, int amount = 1)
    {
        CurrencyService.Add(id, amount);
        var entity = game.CreateEntity();
        // CollectCurrencySystem reacts only when both this mark and the amount are there.
        entity.isCurrencyCollected = true;
        entity.AddCurrencyAmount(amount);
        return entity;
    }

    public static GameEntity CollectCurrencyAt(
        this GameContext game,
        string id,
        Vector2 screenPoint,
        int amount = 1
    )
    {
        // Other currencies must branch off here, because CollectCurrencySystem sends coin icons
        // whatever the id was.
        if (id != CurrencyService.GoldCurrencyId)
            return game.Collect(id, screenPoint, amount);
        var entity = game.CollectCurrency(id, amount);
        entity.AddCurrencySourceScreen(screenPoint);
        return entity;
    }

    public static GameEntity CollectCurrencyAt(
        this GameContext game,
        string id,
        Vector3 worldPoint,
        int amount = 1
    )
    {
        // Without a main camera there is no screen point to fly from, but the amount is still
        // credited below.
        if (id != CurrencyService.GoldCurrencyId && Host.Current.Scene.MainCamera is { } camera)
        {
            var point = camera.WorldToScreen(worldPoint);
            return game.Collect(id, new Vector2(point.X, point.Y), amount);
        }
        var entity = game.CollectCurrency(id, amount);
        entity.AddCurrencySourceWorld(worldPoint);
        return entity;
    }

    /// <summary>Any currency but coins, whose icons the wallet itself sends.</summary>
    static GameEntity Collect(this GameContext game, string id, Vector2 from, int amount)
    {
        // The full amount is credited; only the number of icons is capped.
        CurrencyService.Add(id, amount);
        var flight = game.CreateEntity();
        flight.AddStartFlyingParticles(
            CurrencyLook.Of(id),
            from,
            Math.Min(amount, Configs.Currency.FlyingMoneyParticles)
        );
        return flight;
    }
}
