using Tormel.Game.App.AssetCatalogs;
using Tormel.Game.App.Lighting;
using Tormel.Game.App.LoadingScreen;
using Tormel.Game.App.Physics;
using Tormel.Game.Blocks.Identity;
using Tormel.Game.Blocks.Sfx;
using Tormel.Game.Blocks.Taps;
using Tormel.Game.Blocks.Tinting;
using Tormel.Game.Levels.Camera;
using Tormel.Game.Levels.Categories;
using Tormel.Game.Levels.Openers;
using Tormel.Game.Levels.Saving;
using Tormel.Game.Progression.DailyRewards;
using Tormel.Game.Progression.Moves;
using Tormel.Game.Progression.Rank;
using Tormel.Game.Services.Campaigns;
using Tormel.Game.Services.Developer.AutoPlay;
using Tormel.Game.Services.Performance;
using Tormel.Game.Services.Tutorials.Films;
using Tormel.Game.Services.Tutorials.FirstLevels;
using Tormel.Game.Services.Tutorials.Overlays;
using Tormel.Game.Skins;
using Tormel.Game.Skins.Taps;
using Tormel.Game.Ui.FeatureButtons;
using Tormel.Game.Ui.GameScreen;

namespace Tormel.Game.App.Games;

/// <summary>
/// All features of the puzzle game, in the order in which they start and run: a later one sees what the earlier ones did in
/// the same frame.
/// </summary>
sealed class GameFeatures : Feature
{
    public GameFeatures(Contexts contexts)
    {
        Add(new InitializeGameSystem(contexts));
        Add(new InputFeature(contexts));
        Add(new CameraFeature(contexts));
        Add(new CurrencyFeature(contexts));
        Add(new UpdateLevelStateSaveFeature(contexts));
        Add(new LevelFeature(contexts));
        Add(new SkinFeature(contexts));
        Add(new LightingFeature(contexts));
        Add(new PhysicsFeature());
        Add(new UiFeature(contexts));
        Add(new FeatureButtonsFeature(contexts));
        Add(new EntityIndexFeature(contexts));
        Add(new OverlayTutorialFeature(contexts));
        Add(new DailyRewardsFeature(contexts));
        Add(new LevelCategoriesFeature(contexts));
        Add(new MovesOnMainTrackFeature(contexts));
        Add(new LoadLevelStateSystem(contexts));
        Add(new LevelCompleteBlockerFeature(contexts));
        Add(new BlockFeature(contexts));
        Add(new TutorialFeature(contexts));
        Add(new TapSkinsFeature(contexts));
        Add(new BlockSfxFeature(contexts));
        Add(new CpeCampaignFeature(contexts));
        Add(new CpeCampaignV2Feature(contexts));
        Add(new UserLevelBarFeature(contexts));
        Add(new ColorizeBlocksOnTapFeature(contexts));
        Add(new PerformanceMonitoringFeature(contexts));
        Add(new LoadingScreenFeature(contexts));
        Add(new OpenWithLevelSystem(contexts));
        Add(new VideoTutorialPopupFeature(contexts));
        Add(new ReplaceAssetsSystem(contexts));
        Add(new AutoPlayCheatFeature(contexts));
    }
}
