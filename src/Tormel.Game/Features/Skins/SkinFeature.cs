using Tormel.Game.Features.Skins.Collection;
using Tormel.Game.Features.Skins.Environment;
using Tormel.Game.Features.Skins.Reports;
using Tormel.Game.Features.Skins.Saving;
using Tormel.Game.Features.Skins.Unlocking;

namespace Tormel.Game.Features.Skins;

/// <summary>Brings the skins to life and remembers what the player has of them.</summary>
sealed class SkinFeature : Feature
{
    readonly Contexts contexts;

    public SkinFeature(Contexts contexts)
    {
        this.contexts = contexts;
        Add(new SkinInitializeSystem(contexts));
        Add(new SkinsUserDataMigrationSystem());
        Add(new SkinsUserDataLoadedSystem(contexts));
        SaveLists();
        SaveChoices();
        Add(new SkinLevelUnlockSystem(contexts));
        Add(new SkinCostSystem(contexts));
        Add(new UnseenSkinsSystem(contexts));
        Add(new SkinTimeUnlockSystem(contexts));
        Add(new TrackSkinSelectedSystem(contexts));
        Add(new TrackSkinUnlockedSystem(contexts));
        Add(new AutoEquipUnlockedSkinsSystem(contexts));
        Add(new ApplySkinUiThemeSystem(contexts));
        Add(new SkinEnvironmentSystem(contexts));
    }

    void SaveLists()
    {
        SaveList(GameMatcher.SkinSeen, SkinSaves.Seen, static skin => skin.isSkinSeen);
        SaveList(GameMatcher.SkinUnlocked, SkinSaves.Unlocked, static skin => skin.isSkinUnlocked);
        SaveList(GameMatcher.SkinUnlockable, SkinSaves.Unlockable, static skin =>
            skin.isSkinUnlockable
        );
    }

    void SaveChoices()
    {
        Add(
            new SaveByNameSystem<string>(
                contexts,
                GameMatcher.SkinSelected,
                SkinSaves.Selected,
                static choice => choice.skinSelected.Type,
                static choice => choice.skinSelected.Id
            )
        );
        Add(
            new SaveByNameSystem<string>(
                contexts,
                GameMatcher.SkinPreviousSelected,
                SkinSaves.PreviousSelected,
                static choice => choice.skinPreviousSelected.Type,
                static choice => choice.skinPreviousSelected.Id
            )
        );
        Add(
            new SaveByNameSystem<DateTime>(
                contexts,
                GameMatcher.AllOf(GameMatcher.SkinUnlockTime, GameMatcher.SkinId),
                SkinSaves.UnlockTime,
                static skin => skin.skinId.Value,
                static skin => skin.skinUnlockTime.Value
            )
        );
    }

    void SaveList(Matcher<GameEntity> flag, SavedSkinList saved, Func<GameEntity, bool> isIn) =>
        Add(new SaveSkinListSystem(contexts, flag, saved, isIn));
}
