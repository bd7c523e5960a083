/*
 * Checks that a typical frame allocates no memory once the pools are filled. Round changes
 * components, creates and destroys a passing entity, then runs events and clean-ups. The first
 * hundred rounds let pools and lists grow; the ten thousand after them must not add a byte to the
 * count of this thread.
 */
using Xunit;

namespace Tormel.Generators.Tests.Entities;

public sealed class GarbageTests
{
    [Fact]
    public void Changes_events_and_clean_ups_leave_no_garbage()
    {
        var contexts = new Contexts();
        var events = new GameEventSystems(contexts);
        var cleanup = new GameCleanupSystems(contexts);
        var block = contexts.game.CreateEntity();
        block.AddCell(0);
        contexts.game.CreateEntity().AddAnyColorListener(new Deaf());

        void Round(int round)
        {
            contexts.game.ReplaceLevel(round);
            block.ReplaceColor(round);
            // Stays within ten keys, so the index meets no new ones after the warm-up.
            block.ReplaceCell(round % 10);
            block.isMovedOut = round % 2 == 0;
            block.isClicked = true;
            var passing = contexts.game.CreateEntity();
            passing.AddColor(round);
            passing.Destroy();
            events.Execute();
            cleanup.Cleanup();
        }

        for (var round = 0; round < 100; round++)
            Round(round);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var round = 0; round < 10_000; round++)
            Round(round);

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    /// <summary>
    /// Does nothing when told, since building a string as Listener does would itself allocate.
    /// </summary>
    sealed class Deaf : IAnyColorListener
    {
        public void OnAnyColor(GameEntity entity, int value) { }
    }
}
