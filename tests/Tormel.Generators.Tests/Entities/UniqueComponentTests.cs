/*
 * Pins down how a context treats a component that only one entity may carry: setting, replacing,
 * removing and reading it through the context creates, keeps or destroys the entity behind it.
 * xUnit makes a new instance of the class for each test, so each starts with an empty context and
 * can rely on exact entity counts.
 */
using Tormel.Entities;
using Xunit;

namespace Tormel.Generators.Tests.Entities;

public sealed class UniqueComponentTests
{
    readonly GameContext game = new();

    [Fact]
    public void A_second_entity_is_refused()
    {
        game.SetLevel(3);

        var error = Assert.Throws<EntityException>(() => game.SetLevel(5));

        Assert.Equal(
            "Could not set Level!\nGame already has an entity with LevelComponent!\n"
                + "You should check if the context already has a levelEntity before setting it or use context.ReplaceLevel().",
            error.Message
        );
        // The refused call must leave nothing behind: the old value 3 and one entity.
        Assert.Equal((3, 1), (game.level.Value, game.Count));
    }

    [Fact]
    public void Replacing_keeps_the_entity_or_makes_one()
    {
        game.ReplaceLevel(1);
        var entity = game.levelEntity;

        game.ReplaceLevel(2);

        Assert.Equal((entity, 2), (game.levelEntity, game.level.Value));
        game.RemoveLevel();
        Assert.Equal((false, false), (game.hasLevel, entity!.isEnabled));
        Assert.Equal(
            "Game has no entity with LevelComponent!\nAsk context.hasLevel first.",
            Assert.Throws<EntityException>(() => game.level).Message
        );
        Assert.Throws<EntityException>(game.RemoveLevel);
    }

    [Fact]
    public void Clearing_a_flag_of_the_context_destroys_its_entity_with_all_it_carries()
    {
        game.isLoading = true;
        game.loadingEntity!.isCancelable = true;
        // Setting the flag again must not make a new entity, which would lose isCancelable.
        game.isLoading = true;
        Assert.Equal((1, true), (game.Count, game.loadingEntity.isCancelable));

        game.isLoading = false;

        Assert.Equal((0, null), (game.Count, game.loadingEntity));
    }

    [Fact]
    public void Two_entities_with_a_unique_component_are_an_error_for_the_context()
    {
        // Setting the flag on entities bypasses the context's check, so the duplicate shows only
        // when the context is read.
        game.CreateEntity().isLoading = true;
        game.CreateEntity().isLoading = true;

        Assert.Throws<EntityException>(() => game.isLoading);
    }
}
