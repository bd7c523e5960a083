using Tormel.Game.Blocks.Skins;
using Tormel.Game.Features.MainTrack.Ending;
using Tormel.Game.Features.Skins.Collection;
using Tormel.Game.Features.Skins.Saving;

namespace Tormel.Game.Features.Skins.Progress;

/// <summary>
/// Prizes in a row. Every won level fills the way to the next one; what is reached belongs to the player from the step of the
/// win on, whatever the popup still shows of it.
/// </summary>
public static class SkinTrack
{
    public const int Full = 100;

    static SkinTrackRow? row;

    static SkinTrack() => Statics.OnReset(static () => row = null);

    /// <summary>What the last win has changed.</summary>
    public static SkinTrackRow Row => row ??= SkinTrackRow.Build(Reached, Progress, Progress);

    static GameContext Game => Contexts.sharedInstance.game;

    static int Reached =>
        Game.hasProgressionTrackTargetIndex ? Game.progressionTrackTargetIndex.Value : 0;

    static int Progress => Game.hasSkinProgress ? Game.skinProgress.Value : 0;

    /// <summary>Counts the win that was made just now. One that is no new work moves nothing.</summary>
    public static void Advance()
    {
        var before = Progress;
        var now =
            LevelService.IsNewWork && !Game.hasLevelEndOverridePopup
                ? Math.Min(before + DrawProgress(), Full)
                : before;
        row = SkinTrackRow.Build(Reached, before, now);
        Game.ReplaceProgressionTrackStatus(before, now);
        Game.ReplaceSkinProgress(now < Full ? now : 0);
        if (row.IsReached)
            Reach(row.Target);
        Save();
    }

    /// <summary>The skin that the way leads to; one is chosen if there is none yet.</summary>
    public static SkinData? ChooseSkin()
    {
        if (Current is { } current && FitsTheme(current))
            return current.skinData.Value;
        var skin = FindNextSkin();
        Game.ReplaceSkinProgressCurrentSkin(skin?.Id ?? "");
        SkinSaves.CurrentSkin.Value = skin?.Id ?? "";
        return skin;
    }

    /// <summary>The skin that was reached is the player's.</summary>
    public static void Take(SkinData skin) =>
        SkinService.Unlock(Game.GetEntityWithSkinId(skin.Id)!);

    static GameEntity? Current =>
        Game.hasSkinProgressCurrentSkin
            ? Game.GetEntityWithSkinId(Game.skinProgressCurrentSkin.Value)
            : null;

    /// <summary>The skin of a theme that is switched on from outside comes first, and never without that theme.</summary>
    static bool FitsTheme(GameEntity skin) =>
        !skin.isSkinUnlocked
        && (skin.skinId.Value == ProgressiveService.ProgressSkinId) == IsThemeSkinNext;

    static bool IsThemeSkinNext =>
        ProgressiveService.IsProgressiveEnabled && !ProgressiveService.IsProgressionSkinUnlocked;

    /// <summary>First those that were never offered, then any that was passed over; the last one only if no other is left.</summary>
    static SkinData? FindNextSkin()
    {
        if (IsThemeSkinNext)
            return Game.GetEntityWithSkinId(ProgressiveService.ProgressSkinId)!.skinData.Value;
        var previous = Game.hasSkinProgressPreviousSkin ? Game.skinProgressPreviousSkin.Value : "";
        var locked = SkinService.GetLockedSkins(SkinUnlockType.Progress);
        var others = Array.FindAll(locked, skin => skin.Id != previous);
        return Array.Find(others, static skin =>
            !Game.GetEntityWithSkinId(skin.Id)!.isSkinUnlockable
        ) ?? (others.Length > 0 ? RandomService.Game.Element(others) : locked.FirstOrDefault());
    }

    static int DrawProgress()
    {
        var (least, end) = (Configs.Skin.MinProgress, Configs.Skin.MaxProgress);
        return end > least ? RandomService.Game.Int(least, end) : least;
    }

    static void Reach(SkinTrackStop stop)
    {
        Game.ReplaceProgressionTrackTargetIndex(Reached + 1);
        if (stop.Data.Type == ProgressionTrackElementType.Coins)
        {
            LevelEndCoins.Owe();
            return;
        }
        Game.ReplaceSkinProgressPreviousSkin(stop.Skin!.Id);
        Game.ReplaceSkinProgressCurrentSkin("");
        // It waits in the skin screen until the player takes it here or there.
        if (stop.IsFree)
            Take(stop.Skin);
        else
            Game.GetEntityWithSkinId(stop.Skin.Id)!.isSkinUnlockable = true;
    }

    /// <summary>In the same save as the win, or a power cut would let the player win it again.</summary>
    static void Save()
    {
        SkinSaves.Progress.Value = Game.skinProgress.Value;
        if (Game.hasSkinProgressCurrentSkin)
            SkinSaves.CurrentSkin.Value = Game.skinProgressCurrentSkin.Value;
        if (!Game.hasSkinProgressPreviousSkin)
            return;
        var previous = Game.skinProgressPreviousSkin.Value;
        SkinSaves.PreviousSkin.Value = previous;
        if (Game.GetEntityWithSkinId(previous) is not { } skin)
            return;
        SkinSaves.Unlockable.Change([(previous, skin.isSkinUnlockable)]);
        SkinSaves.Unlocked.Change([(previous, skin.isSkinUnlocked)]);
    }
}
