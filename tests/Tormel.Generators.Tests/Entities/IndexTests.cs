/*
 * Checks that entities are found by key and that the index follows each change of key. A plain
 * index may hold several entities under a key, a primary index one. The generated lookups cover
 * cells and skins, and the last test registers an index of its own over a narrower group. A change
 * that would give a primary key to a second entity must throw before the entity, the group or the
 * index is touched.
 */
using Tormel.Entities;
using Xunit;

namespace Tormel.Generators.Tests.Entities;

public sealed class IndexTests
{
    readonly GameContext game = new Contexts().game;

    [Fact]
    public void Entities_are_found_by_their_current_key_only()
    {
        var (first, second) = (game.CreateEntity(), game.CreateEntity());
        first.AddCell(3);
        second.AddCell(3);
        Assert.Equal([first, second], game.GetEntitiesWithCell(3));

        first.ReplaceCell(4);
        second.Destroy();

        Assert.Empty(game.GetEntitiesWithCell(3));
        Assert.Equal([first], game.GetEntitiesWithCell(4));
    }

    [Fact]
    public void A_primary_key_used_twice_is_refused_before_anything_changes()
    {
        var (first, second) = (game.CreateEntity(), game.CreateEntity());
        var skins = game.GetGroup(GameMatcher.Skin);
        first.AddSkin("red", 10);

        Assert.Throws<EntityException>(() => second.AddSkin("red", 20));
        Assert.Equal(
            (false, 1, first),
            (second.hasSkin, skins.Count, game.GetEntityWithSkin("red"))
        );

        // A missing key is refused just like one that is taken.
        Assert.Throws<EntityException>(() => second.AddSkin(null!, 20));
        Assert.False(second.hasSkin);

        second.AddSkin("blue", 20);
        Assert.Throws<EntityException>(() => second.ReplaceSkin("red", 30));
        Assert.Equal(("blue", 20), (second.skin.Id, second.skin.Price));
        Assert.Equal(second, game.GetEntityWithSkin("blue"));

        // Keeping its own key is no clash. Once first is destroyed, "red" is free, and moving to
        // it frees "blue".
        second.ReplaceSkin("blue", 30);
        first.Destroy();
        second.ReplaceSkin("red", 30);
        Assert.Equal(
            (null, second),
            (game.GetEntityWithSkin("blue"), game.GetEntityWithSkin("red"))
        );
    }

    [Fact]
    public void An_index_over_a_narrowed_group_takes_the_key_from_the_entity_when_a_flag_puts_it_out()
    {
        game.AddEntityIndex(
            new PrimaryEntityIndex<GameEntity, int>(
                "LivingCell",
                game.GetGroup(GameMatcher.AllOf(GameMatcher.Cell).NoneOf(GameMatcher.Destroyed)),
                (entity, component) => (component as CellComponent ?? entity.cell).Value
            )
        );
        GameEntity? Find(int cell) =>
            ((PrimaryEntityIndex<GameEntity, int>)game.GetEntityIndex("LivingCell")).GetEntity(
                cell
            );
        var (first, second) = (game.CreateEntity(), game.CreateEntity());
        first.AddCell(1);
        // Puts first out of the group and frees key 1 for second, though first still has its cell.
        first.isDestroyed = true;
        second.AddCell(1);
        Assert.Equal(second, Find(1));

        // Coming back would bring key 1 in twice, so even clearing a flag can be refused, and the
        // flag stays set.
        Assert.Throws<EntityException>(() => first.isDestroyed = false);
        Assert.True(first.isDestroyed);

        // Outside the group the cell may change freely; first then returns under key 2.
        first.ReplaceCell(2);
        first.isDestroyed = false;
        Assert.Equal((second, first), (Find(1), Find(2)));
    }
}
