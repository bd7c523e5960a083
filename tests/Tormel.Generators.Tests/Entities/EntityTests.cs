/*
 * Checks the life of a single entity: how its components are added, replaced and removed, how
 * their records are shared or used again, and how its own object returns to the context. The tests
 * go through the generated members, and most compare object identity, because the pooling can't be
 * seen in the values. Misuse must throw EntityException and change nothing. An entity that
 * somebody retains keeps its object out of the pool after Destroy, until the owner releases it.
 */
using Tormel.Entities;
using Xunit;

namespace Tormel.Generators.Tests.Entities;

public sealed class EntityTests
{
    readonly GameContext game = new();

    [Fact]
    public void A_component_is_added_replaced_and_removed()
    {
        var entity = game.CreateEntity();

        entity.AddName("Ada", null);
        entity.ReplaceName("Eve", "Dr");

        Assert.Equal(("Eve", "Dr"), (entity.name.Value, entity.name.Title));
        entity.RemoveName();
        Assert.False(entity.hasName);
    }

    [Fact]
    public void Misuse_is_an_error_and_leaves_the_entity_as_it_was()
    {
        var entity = game.CreateEntity();
        entity.AddName("Ada", null);

        Assert.Throws<EntityException>(() => entity.AddName("Eve", null));
        // Reading a component that the entity lacks throws instead of giving null.
        Assert.Throws<EntityException>(() => entity.bump);
        Assert.Throws<EntityException>(entity.RemoveBump);
        Assert.Equal("Ada", entity.name.Value);

        entity.Destroy();
        // Clearing a flag that isn't set changes nothing, so it is allowed even on a destroyed
        // entity; setting one is not.
        entity.isMovedOut = false;
        Assert.Throws<EntityException>(() => entity.isMovedOut = true);
        Assert.Throws<EntityException>(() => entity.ReplaceName("Eve", null));
        Assert.Throws<EntityException>(entity.Destroy);
    }

    [Fact]
    public void A_removed_record_is_used_again_with_all_fields_written()
    {
        var (first, second) = (game.CreateEntity(), game.CreateEntity());
        first.AddName("Ada", "Countess");
        var record = first.name;
        first.RemoveName();

        // Takes over the record that first gave up. Were the null title not written, "Countess"
        // would show up on Eve.
        second.AddName("Eve", null);

        Assert.Same(record, second.name);
        Assert.Null(second.name.Title);
    }

    [Fact]
    public void A_replaced_record_keeps_its_values_until_it_is_used_again()
    {
        var entity = game.CreateEntity();
        entity.AddColor(1);
        var old = entity.color;

        // Writes into another record, so whoever still holds the old one goes on reading 1.
        entity.ReplaceColor(2);

        Assert.Equal((1, 2), (old.Value, entity.color.Value));
    }

    [Fact]
    public void All_flags_of_a_kind_are_one_record()
    {
        var (first, second, third) = (
            game.CreateEntity(),
            game.CreateEntity(),
            game.CreateEntity()
        );
        first.isMovedOut = second.isMovedOut = true;
        first.isMovedOut = false;
        third.isMovedOut = true;

        // A flag has no values to keep apart, so one record serves the entities that carry it;
        // clearing it on first must not touch the others.
        IComponent Record(GameEntity entity) => entity.GetComponent(GameComponentsLookup.MovedOut);

        Assert.Same(Record(second), Record(third));
        Assert.False(first.isMovedOut);
    }

    [Fact]
    public void An_entity_may_carry_many_components_and_loses_them_all()
    {
        var listener = new Listener("a", []);
        var entity = game.CreateEntity();
        entity.isMovedOut = entity.isLoading = entity.isCancelable = true;
        entity.isClicked = entity.isDestroyed = true;
        entity.AddLevel(1);
        entity.AddName("Ada", null);
        entity.AddColor(1);
        entity.AddCell(1);
        entity.AddSkin("red", 1);
        entity.AddVineArea(1);
        entity.AddVineAreaRemoved(1);
        entity.AddTap(1);
        entity.AddBump(1);
        entity.AddAnyLevelListener(listener);
        entity.AddAnyColorListener(listener);
        entity.AddColorListener(listener);
        // Five flags, nine components with values and three kinds of listeners make 17.
        Assert.Equal(
            17,
            Enumerable.Range(0, GameComponentsLookup.TotalComponents).Count(entity.HasComponent)
        );

        entity.Destroy();

        // A destroyed entity keeps its number but lists no components between the brackets. The
        // count goes on, so the next entity is 1 although it may be the same object.
        Assert.Equal("Game_0()", entity.ToString());
        Assert.Equal("Game_1()", game.CreateEntity().ToString());
    }

    [Fact]
    public void A_retained_entity_is_used_again_only_after_its_release()
    {
        var entity = game.CreateEntity();
        entity.AddName("Ada", null);
        // The owner may be any object; here the test itself stands for it.
        entity.Retain(this);
        entity.Destroy();

        Assert.NotSame(entity, game.CreateEntity());
        Assert.Equal((false, false, 0), (entity.isEnabled, entity.hasName, entity.creationIndex));

        entity.Release(this);
        Assert.Same(entity, game.CreateEntity());
        // The first creation got 0 and the one inside NotSame got 1, so the same object comes back
        // as 2.
        Assert.Equal(2, entity.creationIndex);
    }

    [Fact]
    public void An_owner_retains_an_entity_once_and_releases_only_what_it_retains()
    {
        var entity = game.CreateEntity();
        entity.Retain(this);

        Assert.Throws<EntityException>(() => entity.Retain(this));
        // A stranger can't release what it didn't retain, or the object would be used again under
        // its owner's hands.
        Assert.Throws<EntityException>(() => entity.Release(new object()));

        entity.Release(this);
        entity.Destroy();
        Assert.Throws<EntityException>(() => entity.Retain(this));
    }
}
