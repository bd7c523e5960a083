namespace Tormel.Game.Base.Games;

/// <summary>Knows the games that the app can host, and which one to run next.</summary>
public sealed class GameSwitcherService : Singleton<GameSwitcherService>
{
    Contexts contexts = null!;
    IGameSwitcherParameter[] parameters = [];

    /// <summary>A switch was asked for, to the game of this name; it happens in the next step.</summary>
    public event Action<string>? GameSwitched;

    public IReadOnlyList<IGame> Games { get; private set; } = [];

    public void Init(Contexts contexts, params IReadOnlyList<IGame> games)
    {
        this.contexts = contexts;
        Games = games;
        foreach (var game in games)
            contexts.app.CreateEntity().AddGame(game.Name, game);
    }

    /// <summary>Ends the running game and starts this one anew; an empty name starts none.</summary>
    public void SwitchGame(string name, params IGameSwitcherParameter[] parameters)
    {
        this.parameters = parameters;
        contexts.app.ReplaceRequestGameSwitch(name);
        GameSwitched?.Invoke(name);
    }

    /// <summary>What came with the switch, while the new game starts; null afterwards.</summary>
    public T? GetParameter<T>()
        where T : class, IGameSwitcherParameter => parameters.OfType<T>().FirstOrDefault();

    public IEnumerable<T> GetParameters<T>()
        where T : IGameSwitcherParameter => parameters.OfType<T>();

    public void ClearParameters() => parameters = [];
}
