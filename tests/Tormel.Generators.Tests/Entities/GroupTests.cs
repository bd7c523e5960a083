/*
 * Checks the groups that a context keeps for its matchers: who is a member, in which order, and
 * what a loop sees while the group changes. Create makes entities whose cell is their place in the
 * array, and Cells turns a group back into those numbers, so expected members can be written as
 * plain lists. A group follows later changes by itself; the tests get it once and then go on
 * changing entities.
 */
using Tormel.Entities;
using Xunit;

namespace Tormel.Generators.Tests.Entities;

public sealed class GroupTests
{
    readonly GameContext game = new();

    GameEntity[] Create(int count)
    {
        var entities = new GameEntity[count];
        for (var i = 0; i < count; i++)
        {
            entities[i] = game.CreateEntity();
            entities[i].AddCell(i);
        }
        return entities;
    }

    static int[] Cells(IEnumerable<GameEntity> entities) =>
        [.. entities.Select(entity => entity.cell.Value)];

    [Theory]
    [InlineData(5)]
    [InlineData(40)]
    public void Members_stand_in_the_order_in_which_they_came(int count)
    {
        var entities = Create(count);
        var group = game.GetGroup(GameMatcher.Cell);

        entities[1].RemoveCell();
        entities[3].Destroy();
        entities[1].AddCell(100);

        // With five entities, 1 leaves, 3 dies and 1 returns at the end as 100, which gives 0, 2,
        // 4, 100.
        Assert.Equal([0, 2, .. Enumerable.Range(4, count - 4), 100], Cells(group.GetEntities()));
        Assert.Equal(Cells(group), Cells(group.GetEntities(new List<GameEntity>())));
    }

    [Fact]
    public void A_matcher_asks_for_all_any_and_none()
    {
        var entities = Create(4);
        entities[0].isMovedOut = true;
        entities[1].AddName("Ada", null);
        entities[2].AddName("Eve", null);
        entities[2].isDestroyed = true;
        var group = game.GetGroup(
            GameMatcher
                .AllOf(GameMatcher.Cell)
                .WithAnyOf(GameMatcher.Name, GameMatcher.MovedOut)
                .NoneOf(GameMatcher.Destroyed)
        );

        // Entity 2 has a name but is marked as destroyed, and 3 has neither name nor flag.
        Assert.Equal([0, 1], Cells(group));

        // 2 enters now and 3 enters after it, while 0 loses the one component that fulfilled the
        // "any" part.
        entities[2].isDestroyed = false;
        entities[0].isMovedOut = false;
        entities[3].isMovedOut = true;
        Assert.Equal([1, 2, 3], Cells(group));
    }

    [Fact]
    public void Equal_matchers_share_a_group()
    {
        Assert.Same(GameMatcher.Cell, GameMatcher.Cell);
        Assert.NotSame(GameMatcher.AllOf(GameMatcher.Cell), GameMatcher.AllOf(GameMatcher.Cell));
        // The matchers are different objects with their parts in a different order, one built from
        // matchers and one from indices. They ask for the same, so the context must give one
        // group.
        Assert.Same(
            game.GetGroup(GameMatcher.AllOf(GameMatcher.Cell, GameMatcher.Name)),
            game.GetGroup(GameMatcher.AllOf(GameComponentsLookup.Name, GameComponentsLookup.Cell))
        );
        Assert.Equal(
            "AllOf(Cell).NoneOf(Name)",
            GameMatcher.Cell.NoneOf(GameMatcher.Name).ToString()
        );
        // A matcher of two components can't serve as one part of another.
        Assert.Throws<EntityException>(() =>
            GameMatcher.AllOf(
                GameMatcher.AllOf(GameMatcher.Cell, GameMatcher.Name),
                GameMatcher.MovedOut
            )
        );
    }

    [Fact]
    public void A_loop_over_a_group_may_change_it()
    {
        var entities = Create(30);
        var group = game.GetGroup(GameMatcher.Cell);
        var met = new List<int>();

        // The loop goes over the members of its start but skips those that have left: 0 destroys
        // 1, 2 destroys 3, and so on, which leaves the 15 even numbers. The added entities aren't
        // met; their cell of 1000 would lead past the end of the array.
        foreach (var entity in group)
        {
            met.Add(entity.cell.Value);
            if (entity.cell.Value % 2 == 0)
                entities[entity.cell.Value + 1].Destroy();
            entity.RemoveCell();
            game.CreateEntity().AddCell(1000);
            // The list must be up to date even in the middle of the loop.
            Assert.Equal(group.Count, group.GetEntities().Length);
        }

        Assert.Equal(Enumerable.Range(0, 15).Select(i => i * 2), met);
        Assert.All(group, entity => Assert.Equal(1000, entity.cell.Value));
    }
}
