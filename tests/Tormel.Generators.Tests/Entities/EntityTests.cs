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
        Assert.Throws<EntityException>(() => entity.name);
    }

    [Fact]
    public void A_unique_component_is_refused_on_a_second_entity()
    {
        game.SetLevel(3);

        var error = Assert.Throws<EntityException>(() => game.SetLevel(5));

        Assert.Equal(
            "Could not set Level!\nGame already has an entity with LevelComponent!\n"
                + "You should check if the context already has a levelEntity before setting it or use context.ReplaceLevel().",
            error.Message
        );
        Assert.Equal((3, 1), (game.level.Value, game.Count));
    }
}
