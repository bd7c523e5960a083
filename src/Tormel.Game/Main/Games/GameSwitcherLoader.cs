using Tormel.Game.Base.App;
using Tormel.Game.Base.Games;
using Tormel.Game.Base.Loading;
using Tormel.Game.Base.Systems;

namespace Tormel.Game.Main.Games;

/// <summary>Makes the app's games known and, if there is only one, starts it.</summary>
public sealed class GameSwitcherLoader(params IGame[] games) : Loader("game_switcher")
{
    protected override Task Load(LoaderCollection loaders)
    {
        var contexts = Contexts.sharedInstance;
        var switchGame = new SwitchGameSystem(contexts);
        switchGame.Initialize();
        var systems = loaders.GetLoader<InitAppSystemsLoader>().AppSystems;
        systems.Add(switchGame);
        systems.Commit();

        GameSwitcherService.Instance.Init(contexts, games);
        if (games is [var game])
            contexts.app.ReplaceRequestGameSwitch(game.Name);
        else
            GameStateService.Instance.IsGameReady = true;
        return Task.CompletedTask;
    }
}
