using System.Reflection;
using Tormel.Engine;
using Tormel.Engine.Storage;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Ui.Views;
using Tormel.Scenes;
using Xunit;

namespace Tormel.Tests.Scenes;

public sealed class PreviewTests
{
    [Fact]
    public void Every_screen_and_popup_has_a_preview_that_opens_and_closes_with_all_its_parts_broken()
    {
        using var twins = new BrokenTwins();
        var errors = new List<string>();
        var stuck = new List<string>();
        var seen = new HashSet<Type>();
        var closed = new SortedSet<string>();
        foreach (var preview in AllPreviews.List)
        {
            var isBroken = false;
            using var host = new Host(
                new()
                {
                    Store = new MemoryStore(),
                    ContentFolder = GameHost.Content,
                    OnError = error =>
                    {
                        if (!isBroken)
                            errors.Add($"{preview.Name}: {error}");
                    },
                }
            );
            try
            {
                preview.Open(host);
                host.Run(preview.Seconds);
            }
            catch (Exception error)
            {
                // What the host has heard before names the view that failed; this is whoever missed it.
                errors.Add($"{preview.Name}: {error}");
                continue;
            }
            foreach (var entity in Contexts.sharedInstance.game.GetGroup(GameMatcher.View))
            {
                seen.Add(entity.view.Value.GetType());
                if (
                    entity.view.Value is ModalStageView { PlainAnswer: null } popup
                    && popup.GetType().Assembly == typeof(ModalStageView).Assembly
                )
                    closed.Add(popup.GetType().Name);
            }
            isBroken = true;
            stuck.AddRange(twins.Break(host));
        }
        Assert.True(errors.Count == 0, string.Join("\n", errors));
        Assert.True(stuck.Count == 0, string.Join("\n", stuck));
        Assert.True(twins.Tried.Count > 150, $"only {twins.Tried.Count} kinds of elements");
        // These have nothing to answer: the first and the last stay, the other one leads on by itself.
        Assert.Equal(
            ["BlockedRegionPopup", "LeaderboardLeagueRankUpPopupView", "ReachabilityPopupView"],
            closed
        );
        var all = typeof(ModalStageView)
            .Assembly.GetTypes()
            .Where(static type => !type.IsAbstract && type.IsAssignableTo(typeof(ModalStageView)))
            // These need a board, and are looked at in play.
            .Where(static type =>
                type.Namespace?.StartsWith("Tormel.Game.Builder", StringComparison.Ordinal) != true
            );
        Assert.Empty(all.Except(seen));
    }
}
