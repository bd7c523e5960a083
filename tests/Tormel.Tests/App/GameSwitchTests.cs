using Tormel.Engine;
using Tormel.Engine.Assets;
using Tormel.Engine.Scene;
using Tormel.Entities;
using Tormel.Game.Base.Games;
using Tormel.Game.Base.Systems;
using Tormel.Game.Base.Ui.Views;
using Tormel.Game.Main.Games;
using Xunit;

namespace Tormel.Tests.App;

public sealed class GameSwitchTests : IDisposable
{
    readonly Host host = Engine.Game.Start();
    readonly Contexts contexts = Contexts.sharedInstance;
    readonly AppSystems systems;
    readonly GameSwitcherService switcher = GameSwitcherService.Instance;

    public GameSwitchTests()
    {
        systems = new AppSystems(contexts, host.MainThread);
        contexts.app.SetAppSystems(systems);
        systems.Initialize();
        var switchGame = new SwitchGameSystem(contexts);
        switchGame.Initialize();
        systems.Add(switchGame);
        systems.Commit();
    }

    public void Dispose() => host.Dispose();

    void Frame()
    {
        systems.Execute();
        systems.Cleanup();
    }

    void Play(IGame game, params IGameSwitcherParameter[] parameters)
    {
        if (switcher.Games.Count == 0)
            switcher.Init(contexts, game);
        switcher.SwitchGame(game.Name, parameters);
        Frame();
    }

    [Fact]
    public void What_is_made_during_a_game_carries_its_name()
    {
        var before = contexts.game.CreateEntity();
        Play(new TestGame(contexts));

        IGameTagEntity[] tagged =
        [
            contexts.game.CreateEntity(),
            contexts.gameState.CreateEntity(),
            contexts.config.CreateEntity(),
            contexts.audio.CreateEntity(),
        ];
        Assert.All(tagged, entity => Assert.Equal("Tormel", entity.gameTag.Value));
        Assert.False(before.hasGameTag);
        Assert.False(contexts.input.CreateEntity().hasGameTag);
    }

    [Fact]
    public void Ending_a_game_leaves_only_what_was_there_before()
    {
        var catalog = contexts.config.SetAddressableAssetsCatalog(new());
        var before = contexts.game.GetEntities();
        var soundsBefore = contexts.audio.GetEntities();
        var game = new TestGame(contexts);
        Play(game);
        var views = new ObjectPool<IView>(() => new TestView());
        var waiting = views.Get();
        views.Push(waiting);
        contexts.game.CreateEntity().AddObjectPool("blocks", views);
        contexts.gameState.isPause = true;
        contexts.config.CreateEntity();
        contexts.audio.CreateEntity();

        switcher.SwitchGame("");
        Frame();

        Assert.False(contexts.app.isActiveGame);
        Assert.Equal(before, contexts.game.GetEntities());
        Assert.Equal([catalog], contexts.config.GetEntities());
        Assert.Equal(soundsBefore, contexts.audio.GetEntities());
        Assert.Equal(0, contexts.gameState.Count);
        Assert.Equal(0, views.Count);
        Assert.False(waiting.Node.IsAlive);
        Assert.True(game.WasReset);

        game.Frames = 0;
        Frame();
        Assert.Equal(0, game.Frames);
    }

    [Fact]
    public void A_game_knows_what_came_with_the_switch_only_while_it_starts()
    {
        var game = new TestGame(contexts);
        Play(game, new GameSwitcherStartLevelParameter(5));
        Assert.Equal(5, game.StartLevel);
        Assert.Null(switcher.GetParameter<GameSwitcherStartLevelParameter>());

        Play(game);
        Assert.Null(game.StartLevel);
        Assert.True(contexts.app.isActiveGame);
        Assert.Equal(2, game.Starts);
    }

    /// <summary>Creates an entity in every frame, also while it is being ended.</summary>
    sealed class TestGame(Contexts contexts) : IGame
    {
        Feature? systems;

        public string Name => "Tormel";
        public Feature? ViewBarrierSystems =>
            systems ??= (Feature)new Feature().Add(new Busy(this));
        public Feature? AfterEventsBarrierSystems => null;
        public int Starts { get; private set; }
        public int? StartLevel { get; private set; }
        public int Frames { get; set; }
        public bool WasReset { get; private set; }

        public void Reset()
        {
            systems = null;
            WasReset = true;
        }

        sealed class Busy(TestGame game) : IInitializeSystem, IExecuteSystem
        {
            public void Initialize()
            {
                game.Starts++;
                game.StartLevel = GameSwitcherService
                    .Instance.GetParameter<GameSwitcherStartLevelParameter>()
                    ?.Level;
            }

            public void Execute()
            {
                game.Frames++;
                game.World.game.CreateEntity();
            }
        }

        Contexts World => contexts;
    }

    sealed class TestView : IView
    {
        public string Name { get; set; } = "";
        public Node Node { get; } = new();

        public void Link(Contexts contexts, GameEntity entity) { }

        public void Unlink() { }
    }
}
