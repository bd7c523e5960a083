using Tormel.Game.Builder.Orders;
using Tormel.Game.Builder.Saving;
using Tormel.Game.Builder.Trader;

namespace Tormel.Game.Builder.Board;

// What is remembered of a board, and under which names.
public sealed partial record BoardMapData
{
    public string QuestOrderSaveKey => questOrderSaveKey ??= SaveKey + ".QuestOrder";
    public string CampLevelSaveKey => SaveKey + ".CampLevel";
    public string IdleSaveKey => "IdleData." + SaveKey;

    /// <summary>Platforms that were built over water.</summary>
    public string TileImprovementsKey => SaveKey + ".Water";

    /// <summary>Under a dark sky.</summary>
    public bool IsNight =>
        isNight ??= Ground.Any(static row => row.Contains('d') || row.Contains('m'));

    // Both are asked in every frame.
    bool? isNight;
    string? questOrderSaveKey;

    static IStore Store => Host.Current.Store;

    /// <summary>Somebody has played on it.</summary>
    public bool IsBoardUnlocked() => Store.Has(SaveKey);

    /// <summary>The share of its clouds that are open, from 0 to 1.</summary>
    public float GetProgress()
    {
        if (!SafeJson.Read<SavedBoardMapData>(SaveKey, out var saved))
            return 0;
        return LockedAreas.Count == 0
            ? 1
            : (LockedAreas.Count - saved.LockedAreas.Count) / (float)LockedAreas.Count;
    }

    public OrderStatus GetOrderStatus(Contexts contexts) =>
        contexts.brisquell.GetEntityWithBeaconOrder(QuestOrderSaveKey) is { } order
            ? order.beaconOrder.Status
            : OrderStatus.Inactive;

    /// <summary>The board is as if nobody had ever played on it.</summary>
    public void Forget()
    {
        foreach (var key in (string[])[SaveKey, IdleSaveKey, CampLevelSaveKey, TileImprovementsKey])
            Store.Delete(key);
        foreach (var trader in Traders)
            Store.Delete(TraderService.KeyOf(this, trader.Position));
    }

    /// <summary>A board that was renamed takes along what was saved under its old name.</summary>
    public void AttemptFullFallback()
    {
        if (FallbackSaveKey.Length == 0 || FallbackSaveKey == SaveKey)
            return;
        Fallback(SaveKey, FallbackSaveKey);
        Fallback(QuestOrderSaveKey, FallbackSaveKey + ".QuestOrder");
        Fallback(CampLevelSaveKey, FallbackSaveKey + ".CampLevel");
        Fallback(IdleSaveKey, "IdleData." + FallbackSaveKey);
    }

    static void Fallback(string key, string oldKey)
    {
        if (Store.Has(key) || !Store.Has(oldKey))
            return;
        Store.SetString(key, Store.GetString(oldKey));
        Store.Delete(oldKey);
    }
}
