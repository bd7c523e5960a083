/*
 * Compares the real entities with a simple model over 20,000 random changes. Change makes one
 * random step and applies it both to an entity and to its Plain record in alive. Every fiftieth
 * round the test compares components, two groups and the cell index with what the model says. Both
 * sides must be changed together, or the comparison means nothing.
 */
using Xunit;

namespace Tormel.Generators.Tests.Entities;

/// <summary>Thousands of changes in random order, each compared with plain records of the same.</summary>
public sealed class RandomChangesTests
{
    sealed class Plain
    {
        public int? Color;
        public int? Cell;
        public bool MovedOut;
    }

    /// <summary>
    /// The fixed seed repeats the same changes in each run under the same runtime, so a failure can
    /// be met again.
    /// </summary>
    readonly Random random = new(7);
    readonly GameContext game = new Contexts().game;
    readonly Dictionary<GameEntity, Plain> alive = [];

    [Fact]
    public void Entities_carry_what_they_were_given()
    {
        var colored = game.GetGroup(GameMatcher.Color);
        // Two conditions on one group, so that entities enter and leave it through cells as well
        // as through the flag.
        var standing = game.GetGroup(
            GameMatcher.AllOf(GameMatcher.Cell).NoneOf(GameMatcher.MovedOut)
        );
        for (var round = 0; round < 20_000; round++)
        {
            Change();
            if (round % 50 != 0)
                continue;
            Assert.All(alive, pair =>
                Assert.Equal(
                    (pair.Value.Color, pair.Value.Cell, pair.Value.MovedOut),
                    (
                        pair.Key.hasColor ? pair.Key.color.Value : null,
                        pair.Key.hasCell ? pair.Key.cell.Value : null,
                        pair.Key.isMovedOut
                    )
                )
            );
            // Compared as sets: the order of members isn't a matter of this test.
            Assert.Equal(Where(plain => plain.Color != null), colored.ToHashSet());
            Assert.Equal(
                Where(plain => plain is { Cell: not null, MovedOut: false }),
                standing.ToHashSet()
            );
            Assert.Equal(Where(plain => plain.Cell == 3), game.GetEntitiesWithCell(3));
        }
        Assert.Equal(alive.Count, game.Count);
    }

    HashSet<GameEntity> Where(Func<Plain, bool> condition) =>
        [.. alive.Where(pair => condition(pair.Value)).Select(pair => pair.Key)];

    void Change()
    {
        var value = random.Next(10);
        // One change in eight creates an entity, and so does the first, as there is nothing to
        // change yet.
        if (alive.Count == 0 || random.Next(8) == 0)
        {
            alive.Add(game.CreateEntity(), new());
            return;
        }
        var (entity, plain) = alive.ElementAt(random.Next(alive.Count));
        // Next(7) gives 0 to 6, so entities are destroyed only while more than 50 live. Otherwise
        // few would grow old enough to collect many changes.
        switch (random.Next(alive.Count > 50 ? 8 : 7))
        {
            case 0 or 1:
                entity.ReplaceColor(value);
                plain.Color = value;
                break;
            case 2 or 3:
                entity.ReplaceCell(value);
                plain.Cell = value;
                break;
            case 4:
                entity.isMovedOut = plain.MovedOut = !plain.MovedOut;
                break;
            // If there is no color to remove, no case fits and the round passes without a change.
            case 5 when plain.Color != null:
                entity.RemoveColor();
                plain.Color = null;
                break;
            case 6 when plain.Cell != null:
                entity.RemoveCell();
                plain.Cell = null;
                break;
            case 7:
                entity.Destroy();
                // Must go along with Destroy: the context may hand out the same object again, and
                // adding it to alive a second time would throw.
                alive.Remove(entity);
                break;
        }
    }
}
