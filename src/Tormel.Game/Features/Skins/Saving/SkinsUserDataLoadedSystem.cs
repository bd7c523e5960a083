/*
 * Copies saved skin state onto the game's entities at startup: flags, unlock times, progress and
 * the selection of each type. Flags come before selections, because the fallback selection
 * searches for an unlocked skin. SkinsUserDataMigrationSystem has to run earlier, as it moves old
 * keys and fills in missing unlock times.
 */
using Tormel.Game.Blocks.Skins;
using Tormel.Game.Features.Skins.Collection;

namespace Tormel.Game.Features.Skins.Saving;

/// <summary>Gives the skins back what the saved game knows of them.</summary>
sealed class SkinsUserDataLoadedSystem(Contexts contexts) : IInitializeSystem
{
    GameContext Game => contexts.game;

    public void Initialize()
    {
        Flag(SkinSaves.Seen, static skin => skin.isSkinSeen = true);
        Flag(SkinSaves.Unlocked, static skin => skin.isSkinUnlocked = true);
        Flag(SkinSaves.Unlockable, static skin => skin.isSkinUnlockable = true);
        foreach (var skin in SkinService.AllSkins())
            if (skin.skinData.Value.UnlockType == SkinUnlockType.Time)
                skin.ReplaceSkinUnlockTime(SkinSaves.UnlockTime[skin.skinId.Value]);
        // The count is taken when the function is called, so it includes skins unlocked later.
        LtvService.Instance.RegisterRetrievingFunction(LtvParam.SkinsUnlocked, () =>
            Game.GetGroup(GameMatcher.SkinUnlocked).Count
        );
        LoadProgress();
        foreach (var type in SkinService.GetSkinTypes())
            LoadSelection(type);
    }

    void Flag(SavedSkinList saved, Action<GameEntity> set)
    {
        // Saved ids without a skin entity are passed over; the saved list itself isn't changed.
        foreach (var id in saved.Value)
            if (Game.GetEntityWithSkinId(id) is { } skin)
                set(skin);
    }

    void LoadProgress()
    {
        // An id that no longer names a skin leaves its component unset, while the percentage is
        // set in any case.
        if (Game.GetEntityWithSkinId(SkinSaves.PreviousSkin.Value) != null)
            Game.ReplaceSkinProgressPreviousSkin(SkinSaves.PreviousSkin.Value);
        if (Game.GetEntityWithSkinId(SkinSaves.CurrentSkin.Value) != null)
            Game.ReplaceSkinProgressCurrentSkin(SkinSaves.CurrentSkin.Value);
        Game.ReplaceSkinProgress(SkinSaves.Progress.Value);
    }

    void LoadSelection(string type)
    {
        var selected = SkinSaves.Selected[type];
        // The pattern fails both for an unknown id and for a Disabled skin; either way the first
        // unlocked skin of the type takes over. Whether the saved skin is unlocked isn't checked.
        if (
            Game.GetEntityWithSkinId(selected)
            is not { skinUnlockType.Value: not SkinUnlockType.Disabled }
        )
            selected = FirstUnlocked(type);
        if (selected == null)
        {
            Log.Error($"No skin of type {type} is there from the start");
            return;
        }
        var entity = Game.GetEntityWithSkinSelected(type) ?? Game.CreateEntity();
        entity.ReplaceSkinSelected(type, selected, SkinSelectionMethod.Startup);

        var previous = SkinSaves.PreviousSelected[type];
        // With no usable record the current selection counts as reported, so
        // TrackSkinSelectedSystem sees no difference and sends nothing. A valid record that
        // differs is kept, and the change can still be reported.
        if (Game.GetEntityWithSkinId(previous) == null)
            previous = selected;
        var reported = Game.GetEntityWithSkinPreviousSelected(type) ?? Game.CreateEntity();
        reported.ReplaceSkinPreviousSelected(type, previous);
    }

    static string? FirstUnlocked(string type) =>
        Array
            .Find(SkinService.AllSkins(), skin =>
                skin.isSkinUnlocked && skin.skinType.Value == type
            )
            ?.skinId.Value;
}
