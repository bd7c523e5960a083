using System.Reflection;
using Tormel.Engine;
using Tormel.Engine.Storage;
using Tormel.Game.Ui.Modals;
using Tormel.Game.Ui.Views;
using Tormel.Scenes;
using Xunit;

namespace Tormel.Tests.Scenes;

public sealed class PreviewTests
{
    [Fact]
    public void Every_screen_and_popup_has_a_preview_that_opens()
    {
        var errors = new List<string>();
        var seen = new HashSet<Type>();
        foreach (var preview in AllPreviews.List)
        {
            using var host = new Host(
                new()
                {
                    Store = new MemoryStore(),
                    ContentFolder = GameHost.Content,
                    OnError = error => errors.Add($"{preview.Name}: {error.Message}"),
                }
            );
            preview.Open(host);
            host.Run(preview.Seconds);
            foreach (var entity in Contexts.sharedInstance.game.GetGroup(GameMatcher.View))
                seen.Add(entity.view.Value.GetType());
        }
        Assert.Empty(errors);
        var all = typeof(ModalStageView)
            .Assembly.GetTypes()
            .Where(static type => type.GetCustomAttributes<ViewAssetAttribute>().Any())
            .Where(static type => type.IsAssignableTo(typeof(ModalStageView)));
        Assert.Empty(all.Except(seen));
    }
}
