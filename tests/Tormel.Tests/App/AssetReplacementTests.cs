using Tormel.Engine;
using Tormel.Engine.Storage;
using Tormel.Game.Main;
using Tormel.Scenes;
using Xunit;

namespace Tormel.Tests.App;

public class AssetReplacementTests
{
    [Fact]
    public void The_first_collection_in_use_gives_an_asset_its_stand_in()
    {
        using var folder = GameHost.CopyTuning();
        File.WriteAllText(
            folder.File("tuning/asset-replacement-main.json"),
            """
            {
              "ActiveAssetReplacements": " Xmas , EASTER, gone",
              "AssetReplacementConfigs": {
                "xmas": { "Replacements": { "NoInternetPopup": "ForceUpdatePopup" } },
                "easter": { "Replacements": { "NoInternetPopup": "ReachabilityPopup" } }
              }
            }
            """
        );
        var errors = new List<string>();
        void Note(LogLevel level, string message) => errors.Add(message);
        Log.Written += Note;
        try
        {
            using var game = TormelGame.Start(
                new() { Store = new MemoryStore(), ContentFolder = folder.Path }
            );
            var player = new Player(game);
            Assert.True(player.WaitFor(() => game.IsReady));

            var popup = Contexts.sharedInstance.game.CreateEntity();
            popup.AddAsset("NoInternetPopup");
            player.Wait(0.1);

            Assert.Equal("ForceUpdatePopup", popup.view.Value.Name);
            Assert.Single(errors, error => error.Contains("Duplicate", StringComparison.Ordinal));
            Assert.Single(errors, error => error.EndsWith("key gone", StringComparison.Ordinal));
        }
        finally
        {
            Log.Written -= Note;
        }
    }
}
