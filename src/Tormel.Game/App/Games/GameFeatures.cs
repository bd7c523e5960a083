using Tormel.Game.App.AssetCatalogs;
using Tormel.Game.Blocks.Sfx;
using Tormel.Game.Blocks.Taps;
using Tormel.Game.Levels.Camera;
using Tormel.Game.Levels.Flow;
using Tormel.Game.Levels.Saving;
using Tormel.Game.Progression.Wallet;
using Tormel.Game.Skins;
using Tormel.Game.Ui.GameScreen;

namespace Tormel.Game.App.Games;

/// <summary>All features of the puzzle game, in the order in which they run.</summary>
sealed class GameFeatures : Feature
{
    public GameFeatures(Contexts contexts)
    {
        Add(new ReplaceAssetsSystem(contexts));
        Add(new InitializeGameSystem(contexts));
        Add(new InputFeature(contexts));
        Add(new CameraFeature(contexts));
        Add(new CurrencyFeature(contexts));
        Add(new UpdateLevelStateSaveFeature(contexts));
        Add(new LevelFeature(contexts));
        Add(new SkinFeature(contexts));
        Add(new UiFeature(contexts));
        Add(new LoadLevelStateSystem(contexts));
        Add(new LevelCompleteBlockerFeature(contexts));
        Add(new BlockFeature(contexts));
        Add(new BlockSfxFeature(contexts));
    }
}
