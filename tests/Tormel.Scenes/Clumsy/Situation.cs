using Tormel.Engine;
using Tormel.Engine.Interface.Texts;
using Tormel.Game.Blocks.Taps;

namespace Tormel.Scenes.Clumsy;

/// <summary>Says in a line what a player sees.</summary>
public static class Situation
{
    public static string Describe(Host host)
    {
        var game = Contexts.sharedInstance.game;
        var labels = new List<Label>();
        foreach (var root in host.Interface.Roots)
            root.CollectInChildren(labels);
        var texts = labels.Where(label => label.Text.Length > 0).Select(label => label.Text);
        var modals = game.GetGroup(GameMatcher.ModalCategory)
            .Select(modal => $"{(modal.hasAsset ? modal.asset.Value : "?")}");
        var level = game.hasCompletedLevels ? game.completedLevels.Value + 1 : 0;
        return $"second {host.Clock.UnscaledTime:0.0}, level {level}"
            + (game.isAllFadeInComplete ? "" : ", appearing")
            + (game.isLevelCompleteRequested ? ", won" : "")
            + (game.isLevelComplete ? ", over" : "")
            + (game.isLevelFailed ? ", failed" : "")
            + (game.isHideGameUi ? ", nothing but blocks" : "")
            + (game.GetGroup(GameMatcher.ActivePowerUp).Count > 0 ? ", a tool at work" : "")
            + (TapLock.IsAny ? ", taps off" : "")
            + (host.Interface.Focus.Current is { } focus ? $", keys on {focus}" : "")
            + $", open: [{string.Join(", ", modals)}], texts: {string.Join(" | ", texts.Take(20))}";
    }
}
