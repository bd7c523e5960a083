using System.Reflection;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Ui.Popups;
using Tormel.Game.Base.Ui.Views;

namespace Tormel.Desktop.Options;

/// <summary>The screens and popups that can be opened from the command line.</summary>
public static class ScreenNames
{
    static readonly SortedDictionary<string, Type> all = new(
        typeof(ViewAssetAttribute)
            .Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(ModalStageView)))
            .SelectMany(type =>
                type.GetCustomAttributes<ViewAssetAttribute>().Select(asset => (asset.Name, type))
            )
            .ToDictionary(),
        StringComparer.OrdinalIgnoreCase
    );

    /// <summary>The name that the game uses for what the player calls by a part of it.</summary>
    /// <exception cref="FormatException">Nothing is called so.</exception>
    public static string Find(string text) =>
        all.Keys.FirstOrDefault(name => Plain(name) == Plain(text))
        ?? all.Keys.FirstOrDefault(name => Plain(name).Contains(Plain(text)))
        ?? throw new FormatException($"the game has {string.Join(", ", all.Keys)}.");

    public static void Open(string name)
    {
        var game = Contexts.sharedInstance.game;
        if (all[name].IsSubclassOf(typeof(ModalUiPopup)))
            game.CreateGamePopup(name);
        else
            game.CreateGameScreen(name);
    }

    static string Plain(string name) => name.Replace(" ", "").ToUpperInvariant();
}
