using Tormel.Game.App.Loading;
using Tormel.Game.App.Systems;

namespace Tormel.Game.App.Games;

/// <summary>Starts the game. With none or several to choose from, the app is ready without.</summary>
public sealed class GameSwitcherLoader(params IGame[] games) : Loader("game_switcher")
{
    public GameSwitcherService Service { get; private set; } = null!;

    protected override Task Load(LoaderCollection loaders)
    {
        var contexts = Contexts.sharedInstance;
        Service = new GameSwitcherService(contexts, games);
        var switching = new SwitchGameSystem(contexts, Service);
        switching.Initialize();
        var systems = loaders.GetLoader<CreateAppSystemsLoader>().AppSystems;
        systems.Add(switching);
        systems.Commit();
        if (games.Length == 1)
            contexts.app.ReplaceRequestGameSwitch(games[0].Name);
        else
            GameStateService.Instance.IsGameReady = true;
        return Task.CompletedTask;
    }
}
