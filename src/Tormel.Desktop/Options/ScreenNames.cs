using System.Reflection;
using Tormel.Engine;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Ui.Popups;
using Tormel.Game.Base.Ui.Views;

namespace Tormel.Desktop.Options;

/// <summary>The screens and popups that can be opened from the command line.</summary>
public static class ScreenNames
{
    static readonly SortedDictionary<string, Type> all = new(
        typeof(ModalStageView)
            .Assembly.GetTypes()
            .Where(static type => !type.IsAbstract && type.IsSubclassOf(typeof(ModalStageView)))
            .SelectMany(static type => NamesOf(type).Select(name => (name, type)))
            .ToDictionary(),
        StringComparer.OrdinalIgnoreCase
    );

    /// <summary>Those that the game opens by their class are called after it.</summary>
    static IEnumerable<string> NamesOf(Type type) =>
        type.GetCustomAttributes<ViewAssetAttribute>()
            .Select(static asset => asset.Name)
            .DefaultIfEmpty(type.Name);

    /// <summary>The name that the game uses for what the player calls by a part of it.</summary>
    /// <exception cref="FormatException">Nothing is called so.</exception>
    public static string Find(string text) =>
        all.Keys.FirstOrDefault(name => Plain(name) == Plain(text))
        ?? all.Keys.FirstOrDefault(name => Plain(name).Contains(Plain(text)))
        ?? throw new FormatException($"the game has {string.Join(", ", all.Keys)}.");

    /// <summary>Some are about something that the player has won or found: without it they don't open, and it is said.</summary>
    public static async Task Open(string name)
    {
        var game = Contexts.sharedInstance.game;
        // Where the class is the name, the game learns it when it is first asked for.
        if (!ViewAssets.Exists(name))
            typeof(ViewAssets)
                .GetMethod(nameof(ViewAssets.NameOf))!
                .MakeGenericMethod(all[name])
                .Invoke(null, null);
        var entity = all[name].IsSubclassOf(typeof(ModalUiPopup))
            ? game.CreateGamePopup(name)
            : game.CreateGameScreen(name);
        await Host.Current.Scope.Delay(0.5);
        if (!entity.hasView)
            Console.Error.WriteLine($"--screen {name}: there is nothing for it to show now.");
    }

    static string Plain(string name) => name.Replace(" ", "").ToUpperInvariant();
}
