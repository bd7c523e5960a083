namespace Tormel.Game.Progression.Wallet;

/// <summary>Gives the player something and lets its icons fly from where it was won.</summary>
public static class GameContextCurrencyExtensions
{
    public static GameEntity CollectCurrency(this GameContext game, string id, int amount = 1)
    {
        CurrencyService.Add(id, amount);
        var entity = game.CreateEntity();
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
        var entity = game.CollectCurrency(id, amount);
        entity.AddCurrencySourceWorld(worldPoint);
        return entity;
    }
}
