using Tormel.Game.App.AssetCatalogs;
using Tormel.Game.App.Lighting;
using Tormel.Game.App.LoadingScreen;
using Tormel.Game.App.Physics;
using Tormel.Game.App.Saves;
using Tormel.Game.BattlePass;
using Tormel.Game.Blocks.Identity;
using Tormel.Game.Blocks.Sfx;
using Tormel.Game.Blocks.Taps;
using Tormel.Game.Blocks.Tinting;
using Tormel.Game.Builder.Entry;
using Tormel.Game.Challenges.Bonus;
using Tormel.Game.Challenges.Daily;
using Tormel.Game.Challenges.DailyRace;
using Tormel.Game.Challenges.Levels;
using Tormel.Game.Challenges.Memory;
using Tormel.Game.Challenges.Offers;
using Tormel.Game.League.EndlessRanking;
using Tormel.Game.League.Week;
using Tormel.Game.Levels.Camera;
using Tormel.Game.Levels.Categories;
using Tormel.Game.Levels.Openers;
using Tormel.Game.Levels.Saving;
using Tormel.Game.Modes.ColoredBlocks;
using Tormel.Game.Modes.Contagion;
using Tormel.Game.Modes.Endless;
using Tormel.Game.Modes.Framework;
using Tormel.Game.Modes.LetterBlocks;
using Tormel.Game.Modes.MatchBlocks;
using Tormel.Game.Modes.Offers;
using Tormel.Game.Modes.Pairs;
using Tormel.Game.Modes.Race;
using Tormel.Game.Modes.ScavengerHunt;
using Tormel.Game.Progression.DailyRewards;
using Tormel.Game.Progression.GiftBoxes;
using Tormel.Game.Progression.Goals;
using Tormel.Game.Progression.Lives;
using Tormel.Game.Progression.Moves;
using Tormel.Game.Progression.MysteryBox;
using Tormel.Game.Progression.Puzzles;
using Tormel.Game.Progression.Rank;
using Tormel.Game.Services.Ads.Audio;
using Tormel.Game.Services.Ads.Boards;
using Tormel.Game.Services.Campaigns;
using Tormel.Game.Services.Developer.AutoPlay;
using Tormel.Game.Services.Performance;
using Tormel.Game.Services.Tutorials.Films;
using Tormel.Game.Services.Tutorials.FirstLevels;
using Tormel.Game.Services.Tutorials.Overlays;
using Tormel.Game.Skins;
using Tormel.Game.Skins.Paintballs;
using Tormel.Game.Skins.Progress;
using Tormel.Game.Skins.Progressive;
using Tormel.Game.Skins.Taps;
using Tormel.Game.SpecialBlocks.CoinMultiplier;
using Tormel.Game.SpecialBlocks.ColorReactions;
using Tormel.Game.SpecialBlocks.GoldenBlocks;
using Tormel.Game.SpecialBlocks.IceBlocks;
using Tormel.Game.SpecialBlocks.KeyBlocks;
using Tormel.Game.SpecialBlocks.PowerUps;
using Tormel.Game.SpecialBlocks.PowerUps.Drill;
using Tormel.Game.SpecialBlocks.PowerUps.Highlight;
using Tormel.Game.SpecialBlocks.PowerUps.Missiles;
using Tormel.Game.SpecialBlocks.PowerUps.PlacedBomb;
using Tormel.Game.SpecialBlocks.RotatingBlocks;
using Tormel.Game.SpecialBlocks.SlimeBlocks;
using Tormel.Game.SpecialBlocks.TrappedCharacters;
using Tormel.Game.Ui.FeatureButtons;
using Tormel.Game.Ui.GameScreen;

namespace Tormel.Game.App.Games;

/// <summary>
/// All features of the puzzle game, in the order in which they start and run: a later one sees what the earlier ones did in
/// the same frame. A feature fills its own class; the order here is settled.
/// </summary>
sealed class GameFeatures : Feature
{
    public GameFeatures(Contexts contexts)
    {
        var saved = new SavedComponents(contexts);
        Add(saved.Load);
        Add(new InitializeGameSystem(contexts));
        Add(new InputFeature(contexts));
        Add(new CameraFeature(contexts));
        Add(
            new CurrencyFeature(contexts, static prize =>
                MysteryBoxService.HandOver(prize, Vector2.Zero)
            )
        );
        Add(new UpdateLevelStateSaveFeature(contexts));
        Add(new LevelFeature(contexts));
        Add(new SkinFeature(contexts));
        Add(new LightingFeature(contexts));
        Add(new PhysicsFeature());
        Add(new UiFeature(contexts));
        Add(new FeatureButtonsFeature(contexts));
        Add(new EntityIndexFeature(contexts));
        Add(new ColoredBlocksModeFeature(contexts));
        Add(new OverlayTutorialFeature(contexts));
        Add(new ChallengeFeature(contexts));
        Add(new GoalsFeature(contexts));
        Add(new DailyRewardsFeature(contexts));
        Add(new LevelCategoriesFeature(contexts));
        Add(new MovesOnMainTrackFeature(contexts));
        Add(new LoadLevelStateSystem(contexts));
        Add(new ChallengeBonusFeature(contexts));
        Add(new LevelCompleteBlockerFeature(contexts));
        Add(new GiftBoxFeature(contexts));
        Add(new BlockFeature(contexts));
        Add(new TutorialFeature(contexts));
        Add(new EndlessChallengeFeature(contexts));
        Add(new EndlessLeaderboardFeature(contexts));
        Add(new GiftBoxBlocksFeature(contexts));
        Add(new PowerUpFeatures(contexts));
        Add(new TapSkinsFeature(contexts));
        Add(new ChallengeMemoryFeature(contexts));
        Add(new PuzzleFeature(contexts));
        Add(new BlockSfxFeature(contexts));
        Add(new CpeCampaignFeature(contexts));
        Add(new CpeCampaignV2Feature(contexts));
        Add(new ProgressionTrackFeature(contexts));
        Add(new InteractiveCoinMultiplierFeature(contexts));
        Add(new GoldenBlockFeature(contexts));
        Add(new DailyRaceCustomFeature(contexts));
        Add(new UserLevelBarFeature(contexts));
        Add(new DailyChallengeFeature(contexts));
        Add(new TormelBattlePassFeature(contexts));
        Add(new MovesOnRankUpFeature(contexts));
        Add(new ColorizeBlocksOnTapFeature(contexts));
        Add(new BuildingBlocksFeature(contexts));
        Add(new PerformanceMonitoringFeature(contexts));
        Add(new ChallengeOfferPopupFeature(contexts));
        Add(new GameModeManagementFeature(contexts));
        Add(new ContagiousModeFeature(contexts));
        Add(new PairModeFeature(contexts));
        Add(new PowerUpBombFeature(contexts));
        Add(new PowerUpMissileFeature(contexts));
        Add(new PowerUpHighlightFeature(contexts));
        Add(new PowerUpDrillFeature(contexts));
        Add(new PvpModeFeature(contexts));
        Add(new TormelLeaderboardFeature(contexts));
        Add(new IceBlocksFeature(contexts));
        Add(new ColorReactionFeature(contexts));
        Add(new SlimeBlocksFeature(contexts));
        Add(new GameModeBlocksFeature(contexts));
        Add(new LetterBlocksFeature(contexts));
        Add(new ScavengerHuntFeature(contexts));
        Add(new KeyLockFeature(contexts));
        Add(new MatchBlockFeature(contexts));
        Add(new LivesOnMainTrackFeature(contexts));
        Add(new LivesFeature(contexts));
        Add(new RotateBlocksFeature(contexts));
        Add(new TormelBrisquellFeature(contexts));
        Add(new LoadingScreenFeature(contexts));
        Add(new OpenWithLevelSystem(contexts));
        Add(new VideoTutorialPopupFeature(contexts));
        Add(new GameModeCleanUpFeature(contexts));
        Add(new ReplaceAssetsSystem(contexts));
        Add(new ProgressiveFeature(contexts));
        Add(new TrappedCharactersFeature(contexts));
        Add(new AudioAdsFeature(contexts));
        Add(new AnzuAdsFeature(contexts));
        Add(new AutoPlayCheatFeature(contexts));
        Add(saved.Write);
    }
}
