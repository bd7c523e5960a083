/*
 * Checks when the object of a destroyed entity may be handed out again while a reactive system
 * still has it collected. ColorSystem gathers changed entities until Execute passes them to
 * Reaction, which each test sets to look at the pool in the middle of a run. Next shows which
 * object the context would give out, without using it up. An object must stay out of the pool from
 * its change until the end of the run that handles it.
 */
using Tormel.Entities;
using Xunit;

namespace Tormel.Generators.Tests.Entities;

public sealed class CollectorTests
{
    readonly GameContext game = new();

    /// <summary>Among many entities those that change are few.</summary>
    public CollectorTests()
    {
        for (var i = 0; i < 100; i++)
            game.CreateEntity().AddTap(i);
    }

    sealed class ColorSystem(GameContext game)
        : ReactiveSystem<GameEntity>(
            game,
            GameMatcher.Color.AddedOrRemoved(),
            GameMatcher.Cell.Added()
        )
    {
        public Action<List<GameEntity>> Reaction { get; set; } = _ => { };

        /// <summary>
        /// Lets destroyed entities through as well, since the tests want to see them arrive.
        /// </summary>
        protected override bool Filter(GameEntity entity) => true;

        protected override void Execute(List<GameEntity> entities) => Reaction(entities);
    }

    /// <summary>The object that the next created entity gets.</summary>
    GameEntity Next()
    {
        // Destroying at once puts the object back, so asking again doesn't drain the pool. The
        // entity has no components, so no system collects it.
        var entity = game.CreateEntity();
        entity.Destroy();
        return entity;
    }

    [Fact]
    public void Who_was_collected_is_used_again_only_after_the_run()
    {
        var system = new ColorSystem(game);
        var (changed, changedBefore, unchanged) = (
            game.CreateEntity(),
            game.CreateEntity(),
            game.CreateEntity()
        );
        changed.AddColor(1);
        changedBefore.AddCell(1);
        // The cell is gone again, but having been added is enough to be collected.
        changedBefore.RemoveCell();
        changed.Destroy();
        changedBefore.Destroy();
        Assert.DoesNotContain(Next(), new[] { changed, changedBefore });
        // This one had no change that the system watches, so nothing holds it and it is the next
        // to be used.
        unchanged.Destroy();
        Assert.Same(unchanged, Next());

        var met = new List<GameEntity>();
        system.Reaction = entities =>
        {
            met.AddRange(entities);
            Assert.DoesNotContain(Next(), entities);
        };
        system.Execute();

        Assert.Equal([changed, changedBefore], met);
        Assert.Contains(Next(), met);
        Assert.Contains(game.CreateEntity(), met);
        Assert.Contains(game.CreateEntity(), met.Append(unchanged));
    }

    [Fact]
    public void Who_ends_during_the_run_is_used_again_only_after_it()
    {
        var system = new ColorSystem(game);
        var entity = game.CreateEntity();
        entity.AddColor(1);
        system.Reaction = entities =>
        {
            // Destroy also removes the color, which is a trigger of its own: the entity is
            // collected anew for the next run and stays out of the pool even after this one.
            entity.Destroy();
            Assert.NotSame(entity, game.CreateEntity());
        };
        system.Execute();
        Assert.NotSame(entity, game.CreateEntity());

        // Its end is news again.
        system.Reaction = entities => Assert.Equal([entity], entities);
        system.Execute();
        Assert.Same(entity, game.CreateEntity());
    }

    [Fact]
    public void A_system_that_forgets_lets_go()
    {
        var system = new ColorSystem(game);
        var entity = game.CreateEntity();
        entity.AddColor(1);
        entity.Destroy();
        Assert.NotSame(entity, Next());

        // Deactivate drops what was collected without running the system, and that frees the
        // object.
        system.Deactivate();

        Assert.Same(entity, Next());
    }
}
