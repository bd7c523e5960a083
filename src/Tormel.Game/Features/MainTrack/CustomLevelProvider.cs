using Tormel.Game.Blocks.Levels.Building;
using Tormel.Game.Blocks.Levels.Layouts;
using Tormel.Game.Blocks.Levels.Saving;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Blocks.Skins;
using Tormel.Game.Features.Challenges.Daily;
using Tormel.Game.Features.Challenges.Ending;
using Tormel.Game.Features.Challenges.Levels;
using Tormel.Game.Features.Modes.Framework;
using Tormel.Game.Features.Progression.Lives;
using Tormel.Game.Features.Progression.Moves;
using Tormel.Game.Features.Skins.Collection;
using Tormel.Game.Features.Skins.Progress;
using Tormel.Game.Features.SpecialBlocks.RotatingBlocks;
using Tormel.Game.Features.SpecialBlocks.TrappedCharacters;

namespace Tormel.Game.Features.MainTrack;

/// <summary>Builds the levels of the main track and shows how they end.</summary>
public sealed partial class CustomLevelProvider(Contexts contexts)
    : AbstractDefaultLevelProvider(contexts)
{
    /// <summary>Half of the time in which the blocks of a skipped level fly off.</summary>
    const float SkipDuration = 0.45f;

    GameContext Game => Contexts.game;

    public override void Initialize()
    {
        var set = LevelService.GetCurrentLevelSet(out var index);
        Log.Info($"Loaded level Set {set.Name} [{index}] ({set.LevelCount} levels)");
        Game.ReplaceLevelCount(set.LevelCount);
        Game.ReplaceChallengeCount(
            Math.Max(
                Configs.Tormel.ChallengeLevelMoves.Length,
                Configs.Tormel.ChallengeLevelTimes.Length
            )
        );
    }

    public override void CreateLevel(int level)
    {
        var path = LevelService.GetCurrentLevelSet().GetLevelName(level);
        var layout = LevelLibrary.Load(path)
            ?? throw new ContentException(LevelLibrary.FileOf(path), "this file is missing.");
        Game.ReplaceCurrentLevelMaximumNumberOfBlocks(layout.Blocks.Length);
        var blocks = layout.Blocks;
        // Blocks that turn may be in each other's way now and leave later.
        var turns = RotateBlocksFeature.HasSome(LevelService.CompletedLevels);
        if (LevelStateSaveService.LoadLevelState(LevelService.CompletedLevels, turns) is { } saved)
        {
            saved.Level = LevelService.CompletedLevels;
            Game.ReplaceLevelStateSave(saved);
            blocks = saved.RemainingBlocks;
        }
        Build(blocks);
    }

    void Build(BlockData[] blocks) =>
        BlockFactory.CreateLevel(
            Contexts,
            blocks,
            hasCages: LevelService.IsMainTrack && TrappedCharactersService.IsEnabled
        );

    public override void CleanUp()
    {
        base.CleanUp();
        if (Game.skinEnvironmentOverrideEntity is { } skin)
            skin.isDestroyed = true;
        if (Configs.Tormel.MainMovesEnabled && Game.hasChallengeRemainingMoves)
            Game.RemoveChallengeRemainingMoves();
    }

    public override void OnLevelCompleteRequested(int level) => PlayLevelCompleteParticles();

    /// <summary>The confetti has its time to fall before the popup comes. After a skip there is none.</summary>
    public override void OnLevelComplete(int level)
    {
        var seconds = Game.currentLevelMetaData.Data.Skipped
            ? SkipDuration
            : Math.Max(0, Configs.Level.WinAnimationDuration);
        if (!Contexts.gameMode.hasActiveMode)
            LevelService.Scope.After(
                seconds,
                () => ShowEnd(level, seconds),
                slot: "win",
                unscaled: true
            );
        else if (
            Contexts.gameMode is
            {
                hasLevelModuleConfig: true,
                levelModuleConfig.Value.PlayWinParticlesOnLevelComplete: true
            }
        )
            PlayLevelCompleteParticles();
    }

    public override void OnLevelFailed(int level)
    {
        if (Contexts.gameMode.hasActiveMode)
        {
            if (GameModeManagementService.Running?.FailPopup is { } popup)
                OpenDefaultFailPopup(popup);
        }
        else if (ChallengesService.IsPlaying)
            OpenDefaultFailPopup(
                level == DailyChallenge
                    ? ViewAssets.NameOf<DailyChallengeFailPopup>()
                    : ViewAssets.NameOf<ChallengeFailPopup>()
            );
        else if (!LevelService.IsMainTrack)
            base.OnLevelFailed(level);
        else if (LivesOnMainTrackService.IsActive)
            OpenDefaultFailPopup(ViewAssets.NameOf<OutOfLivesPopup>());
        else if (Configs.Tormel.MainMovesEnabled)
            OpenDefaultFailPopup(ViewAssets.NameOf<LevelFailWithMovesPopup>());
    }

    protected override void PlayLevelCompleteParticles()
    {
        Game.ReplaceLevelCompletePopupDelay(
            TormelUtil.GetSelectedWinEffectSkinData(Contexts)?.Duration
                ?? Configs.Level.WinAnimationDuration
        );
        base.PlayLevelCompleteParticles();
    }

    void ShowEnd(int level, float seconds)
    {
        if (EndPopup(level) is { } popup)
            OpenAfterWin(popup, seconds);
        else
            AtEnd(seconds, EndDailyChallenge);
    }

    /// <summary>Nothing for the challenge of the day, which ends in its calendar.</summary>
    string? EndPopup(int level)
    {
        if (Game.hasLevelEndOverridePopup)
            return HasSkinToWin(level)
                ? Game.levelEndOverridePopup.SkinPopUpAsset
                : Game.levelEndOverridePopup.NoSkinPopUpAsset;
        if (!ChallengesService.IsPlaying)
            return ViewAssets.NameOf<SkinTrackPopup>();
        return ChallengesService.CurrentCategory == ChallengeCategory.DailyChallenges
            ? null
            : ViewAssets.NameOf<ChallengeCompletePopup>();
    }

    static bool HasSkinToWin(int level) =>
        level >= Configs.Skin.MinLevelForProgressSkin - 1
        && SkinService.GetLockedSkins(SkinUnlockType.Progress).Length > 0;

    void EndDailyChallenge()
    {
        CheerForWin();
        Game.Open<DailyChallengesScreenView>();
        LevelService.StartCurrentLevel();
    }
}
