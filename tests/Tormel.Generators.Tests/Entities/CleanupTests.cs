/*
 * Checks what GameCleanupSystems does to entities at the end of a frame: it strips components
 * marked for removal, destroys entities marked for destruction, and destroys those it left empty.
 * Both the systems and the entities work on the one Contexts made for the test. Each test prepares
 * entities, calls Cleanup once and looks at what remains.
 */
using Tormel.Entities;
using Xunit;

namespace Tormel.Generators.Tests.Entities;

public sealed class CleanupTests
{
    readonly Contexts contexts = new();
    readonly GameCleanupSystems cleanup;

    public CleanupTests() => cleanup = new GameCleanupSystems(contexts);

    /// <summary>Stands before the system that sets the flag, so it hears of it a frame later.</summary>
    sealed class ClickSystem(Contexts contexts)
        : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.Clicked.Added())
    {
        public List<GameEntity> Handled { get; } = [];

        /// <summary>
        /// Asks whether the entity lives, not whether it is still clicked, because the flag is gone
        /// by the time this system runs.
        /// </summary>
        protected override bool Filter(GameEntity entity) => entity.isEnabled;

        protected override void Execute(List<GameEntity> entities) => Handled.AddRange(entities);
    }

    [Fact]
    public void A_flag_of_one_frame_is_still_met_by_an_earlier_system_in_the_next()
    {
        var system = new ClickSystem(contexts);
        var block = contexts.game.CreateEntity();
        // Cell has no clean-up, so the block isn't left empty and survives.
        block.AddCell(1);
        block.AddBump(2);

        system.Execute();
        block.isClicked = true;
        cleanup.Cleanup();

        Assert.Equal((false, false, true), (block.isClicked, block.hasBump, block.hasCell));
        // The click collected before Cleanup is handled here; the second run must add nothing, so
        // Handled holds the block once.
        system.Execute();
        system.Execute();
        Assert.Equal([block], system.Handled);
    }

    [Fact]
    public void An_entity_with_two_reasons_to_go_is_destroyed_once()
    {
        var entity = contexts.game.CreateEntity();
        // Tap and Destroyed both ask for destruction, and a second Destroy on the same entity
        // would throw.
        entity.AddTap(1);
        entity.isDestroyed = true;

        cleanup.Cleanup();

        Assert.Equal((false, 0), (entity.isEnabled, contexts.game.Count));
    }

    [Fact]
    public void An_entity_that_the_clean_up_emptied_goes_unless_somebody_retains_it()
    {
        var (dead, retained) = (contexts.game.CreateEntity(), contexts.game.CreateEntity());
        retained.Retain(this);
        dead.isClicked = retained.isClicked = true;

        cleanup.Cleanup();

        Assert.Equal((false, true), (dead.isEnabled, retained.isEnabled));
    }
}
