using System.Globalization;
using System.Numerics;
using Tormel.Engine;
using Tormel.Entities;
using Tormel.Game.Base.Scopes;
using Tormel.Game.Base.Systems;
using Xunit;

namespace Tormel.Tests.App;

public sealed class AppSystemsTests : IDisposable
{
    readonly Host host = Engine.Game.Start();
    readonly Contexts contexts = Contexts.sharedInstance;
    readonly AppSystems systems;

    public AppSystemsTests()
    {
        systems = new AppSystems(contexts, host.MainThread);
        systems.Initialize();
    }

    public void Dispose() => host.Dispose();

    void Frame()
    {
        systems.Execute();
        systems.Cleanup();
    }

    [Fact]
    public void Systems_at_the_barriers_run_before_and_after_events()
    {
        var log = new Log();
        host.Scope.Listen<IAnyStartLevelListener>(log);
        contexts.app.appSystemsViewBarrier.Value.Add(
            new Acting(() =>
            {
                log.Lines.Add("game");
                contexts.game.ReplaceStartLevel(4);
            })
        );
        contexts.app.appSystemsAfterEventsBarrier.Value.Add(
            new Acting(() => log.Lines.Add("after events"))
        );
        systems.Commit();

        Frame();

        Assert.Equal(["game", "start level 4", "after events"], log.Lines);
    }

    [Fact]
    public void A_system_for_a_list_that_is_not_there_is_told()
    {
        var lines = new List<string>();
        void Note(LogLevel level, string line) => lines.Add(line);
        var game = new Feature();
        game.Insert(
            new GameModeEventSystems(contexts),
            typeof(AppSystems),
            typeof(GameEventSystems)
        );
        game.Insert(new GameCleanupSystems(contexts), typeof(Absent));

        Tormel.Engine.Log.Written += Note;
        try
        {
            game.Commit();
            Assert.Empty(lines);

            contexts.app.appSystemsViewBarrier.Value.Add(game);
            systems.Commit();
        }
        finally
        {
            Tormel.Engine.Log.Written -= Note;
        }

        Assert.Equal(
            ["GameCleanupSystems never runs: there is no Absent that it could be inserted into."],
            lines
        );
        Assert.IsType<GameModeEventSystems>(systems.ExecuteSystems[^1]);
    }

    sealed class Absent : Feature;

    [Fact]
    public void The_order_of_all_systems_can_be_looked_up()
    {
        using var folder = new TempFolder();
        var path = Path.Combine(folder.Path, "systems.txt");

        AppSystemsSpy.Print(systems, path);

        var members = File.ReadLines(path)
            .SkipWhile(line => line != "Execute Systems order:")
            .TakeWhile(line => line != "Cleanup Systems order:")
            .Where(line => line.Count(character => character == '\t') == 1)
            .Select(line => line.Trim().Split(',')[0]);
        Assert.Equal(
            """
            UIEcsFeature
            ViewBarrier
            ModalFeature
            GameUiFeature
            AddViewSystem
            RemoveLostViewsSystem
            AudioEcsFeature
            AppEventSystems
            InputEventSystems
            GameStateEventSystems
            AudioEventSystems
            BrisquellEventSystems
            BrisquellTutorialEventSystems
            GameEventSystems
            AppCleanupSystems
            InputCleanupSystems
            BrisquellCleanupSystems
            BrisquellTutorialCleanupSystems
            GameCleanupSystems
            GameStateCleanupSystems
            AudioCleanupSystems
            AfterEventsBarrier
            """.Split('\n'),
            members
        );
    }

    [Fact]
    public void Each_change_of_the_wallet_is_told_in_its_frame_only()
    {
        var log = new Log();
        host.Scope.Listen<IAnyCurrencyBalanceChangedListener>(log);
        host.Scope.Listen<IAnyCurrencyBalanceChangedListener>(log);
        contexts.game.CreateEntity().AddCurrencyBalanceChanged("GC", 10);
        contexts.game.CreateEntity().AddCurrencyBalanceChanged("GC", -3);

        Frame();
        Frame();

        Assert.Equal(["GC 10", "GC 10", "GC -3", "GC -3"], log.Lines);
        Assert.False(contexts.game.hasCurrencyBalanceChanged);
    }

    [Fact]
    public void Listeners_of_an_entity_hear_of_its_end_before_it_is_gone()
    {
        var log = new Log();
        var before = contexts.game.Count;
        var block = contexts.game.CreateEntity();
        block.AddTapScreenPosition(Vector2.Zero);
        host.Scope.Listen<IGameDestroyedListener>(log, block);
        block.isDestroyed = true;

        Frame();

        Assert.Equal(["destroyed, still there: True"], log.Lines);
        Assert.False(block.isEnabled);
        Assert.Equal(before, contexts.game.Count);
    }

    [Fact]
    public void The_loading_overlay_is_one_entity_that_takes_its_marks_along()
    {
        contexts.app.isAsyncLoading = true;
        contexts.app.asyncLoadingEntity!.isCancelable = true;
        contexts.app.isAsyncLoading = true;
        Assert.True(contexts.app.asyncLoadingEntity.isCancelable);

        contexts.app.isAsyncLoading = false;
        Assert.Empty(contexts.app.GetGroup(AppMatcher.Cancelable));
    }

    [Fact]
    public void A_listener_hears_nothing_more_once_its_scope_has_ended()
    {
        var log = new Log();
        var view = host.Scope.Child("view");
        var block = contexts.game.CreateEntity();
        view.Listen<IAnyStartLevelListener>(log);
        view.Listen<IGameDestroyedListener>(log, block);
        view.End();

        contexts.game.SetStartLevel(1);
        block.isDestroyed = true;
        Frame();

        Assert.Empty(log.Lines);
        Assert.Empty(contexts.game.GetGroup(GameMatcher.AnyStartLevelListener));
    }

    sealed class Acting(Action act) : IExecuteSystem
    {
        public void Execute() => act();
    }

    sealed class Log
        : IAnyStartLevelListener,
            IAnyCurrencyBalanceChangedListener,
            IGameDestroyedListener
    {
        public List<string> Lines { get; } = [];

        public void OnAnyStartLevel(GameEntity entity, int value) =>
            Lines.Add($"start level {value}");

        public void OnAnyCurrencyBalanceChanged(GameEntity entity, string currencyId, int amount) =>
            Lines.Add(string.Create(CultureInfo.InvariantCulture, $"{currencyId} {amount}"));

        public void OnDestroyed(GameEntity entity) =>
            Lines.Add($"destroyed, still there: {entity.isEnabled}");
    }
}
