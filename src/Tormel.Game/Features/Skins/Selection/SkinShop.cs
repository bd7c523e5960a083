using Tormel.Game.Features.Skins.Collection;
using Tormel.Game.Features.Skins.Saving;

namespace Tormel.Game.Features.Skins.Selection;

/// <summary>Skins for coins. The coins go and the skin comes in one step, which is saved as a whole.</summary>
static class SkinShop
{
    static GameContext Game => Contexts.sharedInstance.game;

    /// <summary>What the next coin skin of a type costs.</summary>
    public static int PriceOf(string type) =>
        Game.GetEntityWithSkinCost(type) is { } price ? price.skinCost.Value : 0;

    /// <param name="location">Where in the game, for the event log.</param>
    /// <returns>False, and nothing changes, when the player has it already or has too few coins.</returns>
    public static bool Buy(GameEntity skin, int price, string location)
    {
        if (
            skin.isSkinUnlocked
            || CurrencyService.GetGoldCurrencyBalance() < price
            || !CurrencyService.TryTakeGoldCurrency(price)
        )
            return false;
        SkinService.Unlock(skin);
        skin.isSkinSeen = true;
        if (price > 0)
            Tracking.Instance.TrackCurrencySpend(
                location,
                price,
                CurrencyService.GetGoldCurrencyBalance(),
                skin.skinId.Value
            );
        return true;
    }

    /// <summary>The player has paid with a break already: the skin is won, whatever the screen still shows of it.</summary>
    public static void Promise(GameEntity skin, Scope screen)
    {
        SkinSaves.Unlocked.Change([(skin.skinId.Value, true)]);
        if (screen.IsEnded)
            SkinService.Unlock(skin);
        else
            screen.OnEnd(() => SkinService.Unlock(skin));
    }
}
