/*
 * Moves values from old store keys to the ones SkinSaves uses, then prepares them for loading.
 * Each old key is deleted once handled, so a later start finds nothing left to move. The lists are
 * merged first because ForgetWonSkin checks against the merged unlocked list. It all has to happen
 * before SkinsUserDataLoadedSystem reads the saves.
 */
using Tormel.Game.Blocks.Skins;
using Tormel.Game.Features.Skins.Collection;

namespace Tormel.Game.Features.Skins.Saving;

/// <summary>Brings saves of the first versions to today's keys and sets the clock of skins that only take time.</summary>
sealed class SkinsUserDataMigrationSystem : IInitializeSystem
{
    public void Initialize()
    {
        MergeList("Game.Skin.Unlocked", SkinSaves.Unlocked);
        MergeList("Game.Skin.Seen", SkinSaves.Seen);
        // The progress skins are moved only along with an old unlockable list; without one their
        // old keys stay untouched.
        if (MergeList("Game.Skin.Unlockable", SkinSaves.Unlockable))
        {
            Move("Game.Skin.Progress.PreviousSkin", SkinSaves.PreviousSkin.Key);
            Move("Game.Skin.Progress.CurrentSkin", SkinSaves.CurrentSkin.Key);
        }
        KeepHigherProgress();
        foreach (var type in SkinService.GetSkinTypes())
        {
            Move("Game.Skin.PreviousSelected." + type, SkinSaves.PreviousSelected.Key(type));
            Move("Game.Skin.Selected." + type, SkinSaves.Selected.Key(type));
        }
        StartClocks();
        ForgetWonSkin(SkinSaves.PreviousSkin);
        ForgetWonSkin(SkinSaves.CurrentSkin);
    }

    /// <summary>True when there was an old list.</summary>
    static bool MergeList(string oldKey, SavedSkinList saved)
    {
        var store = Host.Current.Store;
        if (!store.Has(oldKey))
            return false;
        // Union drops duplicates and puts old ids first: old "A, B" and new "B, C" become "A, B,
        // C".
        saved.Value = [.. SavedSkinList.Read(store.GetString(oldKey)).Union(saved.Value)];
        store.Delete(oldKey);
        return true;
    }

    /// <summary>What stands under the new name already is newer and stays.</summary>
    static void Move(string oldKey, string newKey)
    {
        var store = Host.Current.Store;
        if (!store.Has(oldKey))
            return;
        if (!store.Has(newKey))
            store.SetString(newKey, store.GetString(oldKey));
        store.Delete(oldKey);
    }

    static void KeepHigherProgress()
    {
        const string OldKey = "Game.Skin.Progress";
        var store = Host.Current.Store;
        if (!store.Has(OldKey))
            return;
        // Neither save loses ground: 60 under the old key and 20 under the new one give 60.
        SkinSaves.Progress.Value = Math.Max(store.GetInt(OldKey), SkinSaves.Progress.Value);
        store.Delete(OldKey);
    }

    static void StartClocks()
    {
        foreach (var skin in SkinService.AllSkins())
        {
            var data = skin.skinData.Value;
            // UnlockOrder serves as a number of seconds here, so 3600 opens the skin an hour from
            // now. A time already saved is kept, otherwise each start would push the opening
            // further away.
            if (data.UnlockType == SkinUnlockType.Time && !SkinSaves.UnlockTime.Has(data.Id))
                SkinSaves.UnlockTime[data.Id] = Host.Current.Clock.UtcNow.AddSeconds(
                    data.UnlockOrder
                );
        }
    }

    static void ForgetWonSkin(Saved<string> progress)
    {
        // A skin that is already unlocked can't remain the one being worked towards, so its entry
        // is removed.
        if (progress.Exists && SkinSaves.Unlocked.Value.Contains(progress.Value))
            progress.Delete();
    }
}
