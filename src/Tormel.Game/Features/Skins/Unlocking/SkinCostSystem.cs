using Tormel.Game.Blocks.Skins;
using Tormel.Game.Features.Skins.Collection;

namespace Tormel.Game.Features.Skins.Unlocking;

/// <summary>Keeps the price of the next coin skin of each type: it rises with each one that the player has.</summary>
sealed class SkinCostSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.SkinUnlocked.AddedOrRemoved()),
        IInitializeSystem
{
    readonly GameContext game = contexts.game;

    public void Initialize() => UpdateCosts();

    protected override bool Filter(GameEntity entity) => true;

    protected override void Execute(List<GameEntity> entities) => UpdateCosts();

    void UpdateCosts()
    {
        foreach (var type in SkinService.GetSkinTypes())
        {
            var owned = SkinService
                .AllSkins()
                .Count(skin =>
                    skin.isSkinUnlocked && skin.skinType.Value == type && IsForCoins(skin)
                );
            var price = game.GetEntityWithSkinCost(type) ?? game.CreateEntity();
            price.ReplaceSkinCost(type, PriceAfter(owned));
        }
    }

    /// <summary>Also one that a season has given: tomorrow it is a coin skin again, and the price would rise overnight.</summary>
    static bool IsForCoins(GameEntity skin) =>
        skin.skinUnlockType.Value == SkinUnlockType.Money
        || skin.skinData.Value.UnlockType == SkinUnlockType.Money;

    /// <param name="owned">Coin skins of the type that the player has; the first one is free.</param>
    static int PriceAfter(int owned) =>
        Configs.Skin.SpecificThemeCost is { Length: > 0 } prices
            ? prices[Math.Clamp(owned - 1, 0, prices.Length - 1)]
            : Configs.Skin.BaseThemeCost + Configs.Skin.ThemeCostIncrease * (owned - 1);
}
