using Tormel.Game.Blocks.Skins;
using Tormel.Game.Features.Modes.Framework.Visuals;
using Tormel.Game.Features.Skins.Saving;

namespace Tormel.Game.Features.Skins.Collection;

/// <summary>
/// Which skins there are and which of them are still to be won. All answers stand in the order in which skins are won;
/// equals in the order of the catalogue.
/// </summary>
public static class SkinService
{
    static string[]? unlockOrder;

    static SkinService() => Statics.OnReset(static () => unlockOrder = null);

    static GameContext Game => Contexts.sharedInstance.game;

    public static SkinData[] GetLockedSkins(SkinUnlockType unlockType) =>
        GetLockedSkins(skin => skin.skinUnlockType.Value == unlockType);

    public static SkinData[] GetLockedSkins(string skinType) =>
        GetLockedSkins(skin => skin.skinType.Value == skinType);

    public static SkinData[] GetLockedSkins(string skinType, SkinUnlockType unlockType) =>
        GetLockedSkins(skinType, skin => skin.skinUnlockType.Value == unlockType);

    public static SkinData[] GetLockedSkins(
        SkinUnlockType unlockType,
        Func<GameEntity, bool> filter
    ) => GetLockedSkins(skin => skin.skinUnlockType.Value == unlockType && filter(skin));

    public static SkinData[] GetLockedSkins(string skinType, Func<GameEntity, bool> filter) =>
        GetLockedSkins(skin => skin.skinType.Value == skinType && filter(skin));

    public static SkinData[] GetLockedSkins(Func<GameEntity, bool> filter) =>
        Find(skin => !skin.isSkinUnlocked && filter(skin));

    /// <summary>Of the named skins those that exist and can still be won in this way.</summary>
    public static SkinData[] GetLockedSkins(IEnumerable<string> ids, SkinUnlockType unlockType) =>
        [
            .. ids.Select(Game.GetEntityWithSkinId)
                .OfType<GameEntity>()
                .Where(skin => !skin.isSkinUnlocked && skin.skinUnlockType.Value == unlockType)
                .Select(skin => skin.skinData.Value)
                .OrderBy(skin => skin.UnlockOrder),
        ];

    public static SkinData[] GetUnlockedSkins(string skinType, SkinUnlockType unlockType) =>
        Find(skin =>
            skin.isSkinUnlocked
            && skin.skinType.Value == skinType
            && skin.skinUnlockType.Value == unlockType
        );

    public static SkinData[] GetAllSkinsByType(SkinUnlockType unlockType) =>
        Find(skin => skin.skinUnlockType.Value == unlockType);

    /// <summary>What skins dress: each type that has any.</summary>
    public static string[] GetSkinTypes() =>
        [.. AllSkins().Select(skin => skin.skinType.Value).Distinct()];

    /// <summary>The skin's place in the order that was set from outside; -1 when it isn't in it.</summary>
    public static int GetSkinUnlockOrder(string skinId)
    {
        if (unlockOrder == null && Configs.Skin.SkinUnlockOrder is { Length: > 0 } order)
            unlockOrder = order.Split(',');
        return Array.IndexOf(unlockOrder ?? [], skinId);
    }

    public static string[] GetSeenSkinsSave() => SkinSaves.Seen.Value;

    public static string[] GetUnlockedSkinsSave() => SkinSaves.Unlocked.Value;

    public static string[] GetUnlockableSkinsSave() => SkinSaves.Unlockable.Value;

    /// <summary>Every skin in the order of the catalogue.</summary>
    internal static GameEntity[] AllSkins() => Game.GetGroup(GameMatcher.SkinId).GetEntities();

    /// <summary>The skin is the player's, also when the game ends in this moment.</summary>
    public static void Unlock(GameEntity skin)
    {
        var id = skin.skinId.Value;
        skin.isSkinUnlockable = false;
        skin.isSkinUnlocked = true;
        SkinSaves.Unlockable.Change([(id, false)]);
        SkinSaves.Unlocked.Change([(id, true)]);
    }

    /// <summary>Puts a skin on. While a mode wears skins of its own, it waits for the mode's end.</summary>
    /// <param name="method">One of <see cref="SkinSelectionMethod"/>.</param>
    public static void Select(GameEntity skin, string method)
    {
        var (type, id) = (skin.skinType.Value, skin.skinId.Value);
        if (!ForcedSkins.WearAfterwards(type, id))
            Game.GetEntityWithSkinSelected(type)!.ReplaceSkinSelected(type, id, method);
    }

    public static bool IsSelected(GameEntity skin) =>
        Game.GetEntityWithSkinSelected(skin.skinType.Value)?.skinSelected.Id == skin.skinId.Value;

    static SkinData[] Find(Func<GameEntity, bool> filter) =>
        [
            .. AllSkins()
                .Where(filter)
                .OrderBy(skin => skin.skinUnlockOrder.Value)
                .Select(skin => skin.skinData.Value),
        ];
}
