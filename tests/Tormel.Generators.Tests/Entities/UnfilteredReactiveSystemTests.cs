/*
 * Checks when a reactive system runs and when a group gives out a single entity. The nested system
 * counts its runs, adds a cell in each of them and can be told to throw, so the count shows which
 * changes were gathered, ignored or kept for another try.
 */
using Tormel.Entities;
using Xunit;

namespace Tormel.Generators.Tests.Entities;

public sealed class UnfilteredReactiveSystemTests
{
    sealed class Saving(GameContext game)
        : UnfilteredReactiveSystem<GameEntity>(game, GameMatcher.Cell.Added())
    {
        public int Times { get; private set; }
        public bool DiskIsFull { get; set; }

        protected override void Trigger()
        {
            Times++;
            // This change is made during the run and must not cause the next one, or the count
            // would rise with each Execute.
            game.CreateEntity().AddCell(0);
            if (DiskIsFull)
                throw new IOException();
        }
    }

    [Fact]
    public void Many_changes_lead_to_one_run_and_a_failed_run_is_repeated()
    {
        var game = new Contexts().game;
        var system = new Saving(game);
        system.Activate();
        for (var i = 0; i < 3; i++)
            game.CreateEntity().AddCell(i);
        system.Execute();
        system.Execute();
        Assert.Equal(1, system.Times);

        system.DiskIsFull = true;
        game.CreateEntity().AddCell(1);
        Assert.Throws<IOException>(system.Execute);
        system.DiskIsFull = false;
        system.Execute();
        system.Execute();
        // The first run, the failed one, counted because Times rises before the throw, and its
        // repeat make 3; the last Execute finds nothing to do.
        Assert.Equal(3, system.Times);
        Assert.Equal("UnfilteredReactiveSystem(Saving)", system.ToString());
    }

    [Fact]
    public void A_group_gives_out_its_entity_only_if_it_is_the_only_one()
    {
        var game = new Contexts().game;
        var cells = game.GetGroup(GameMatcher.Cell);
        Assert.False(cells.TryGetSingleEntity(out _));
        var first = game.CreateEntity();
        first.AddCell(1);
        Assert.True(cells.TryGetSingleEntity(out var single) && single == first);
        game.CreateEntity().AddCell(2);
        Assert.False(cells.TryGetSingleEntity(out _));
    }
}
