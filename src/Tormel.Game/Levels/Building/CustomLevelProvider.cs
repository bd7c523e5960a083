using Tormel.Game.Blocks.Rules;
using Tormel.Game.Levels.Ending;
using Tormel.Game.Levels.Layouts;
using Tormel.Game.Levels.Saving;
using Tormel.Game.Progression.Moves;

namespace Tormel.Game.Levels.Building;

/// <summary>Builds the levels of the main track and shows how they end.</summary>
public sealed class CustomLevelProvider(Contexts contexts) : AbstractDefaultLevelProvider(contexts)
{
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
        if (LevelStateSaveService.LoadLevelState(LevelService.CompletedLevels) is { } saved)
        {
            Game.ReplaceLevelStateSave(saved);
            blocks = saved.RemainingBlocks;
        }
        BlockFactory.CreateLevel(Contexts, blocks);
        Game.isCameraReset = true;
    }

    public override void CleanUp()
    {
        base.CleanUp();
        if (Game.skinEnvironmentOverrideEntity is { } skin)
            skin.isDestroyed = true;
        if (Configs.Tormel.MainMovesEnabled && Game.hasChallengeRemainingMoves)
            Game.RemoveChallengeRemainingMoves();
    }

    public override void OnLevelCompleteRequested(int level) => PlayLevelCompleteParticles();

    /// <summary>The confetti has its time to fall before the popup comes.</summary>
    public override void OnLevelComplete(int level)
    {
        var seconds = Math.Max(0, Configs.Level.WinAnimationDuration);
        if (!Contexts.gameMode.hasActiveMode)
            LevelService.Scope.After(
                seconds,
                () => OpenAtEnd(EndPopup(), seconds, Sound.LevelComplete),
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
        // A mode ends its levels itself.
        if (Contexts.gameMode.hasActiveMode)
            return;
        if (!LevelService.IsMainTrack)
            base.OnLevelFailed(level);
        else if (Configs.Tormel.MainMovesEnabled)
            OpenDefaultFailPopup(LevelFailWithMovesPopup.Asset);
    }

    protected override void PlayLevelCompleteParticles()
    {
        Game.ReplaceLevelCompletePopupDelay(
            TormelUtil.GetSelectedWinEffectSkinData(Contexts)?.Duration
                ?? Configs.Level.WinAnimationDuration
        );
        base.PlayLevelCompleteParticles();
    }

    string EndPopup() =>
        Game.hasLevelEndOverridePopup
            ? Game.levelEndOverridePopup.NoSkinPopUpAsset
            : LevelCompleteCurrencyPopup.Asset;
}
