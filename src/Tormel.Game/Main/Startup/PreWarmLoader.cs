using Tormel.Game.Base.Loading;
using Tormel.Game.Blocks.Levels.Layouts;

namespace Tormel.Game.Main.Startup;

/// <summary>Makes sure of the levels, so that none is found missing in the middle of a game.</summary>
public sealed class PreWarmLoader() : Loader("prewarm_addressed_assets")
{
    protected override Task Load(LoaderCollection loaders)
    {
        Contexts.sharedInstance.app.SetAddressablesService(new());
        var levels = LevelService.GetCurrentLevelSet();
        for (var level = 0; level < levels.LevelCount; level++)
        {
            var file = LevelLibrary.FileOf(levels.GetLevelName(level));
            if (!Host.Current.Content.Exists(file))
                throw new ContentException(file, "this file is missing.");
        }
        return Task.CompletedTask;
    }
}
