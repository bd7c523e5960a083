/*
 * Checks the world's contexts and the indices that find entities by the values of their
 * components. Each test creates entities in the game context, changes a component or a flag, and
 * asks the look-ups at once, without running any system. So the indices have to follow every such
 * change by themselves.
 */
using System.Numerics;
using Tormel.Engine.Maths;
using Xunit;

namespace Tormel.Tests.World;

public class ContextsTests
{
    /// <summary>
    /// xUnit creates the class anew for each test, so no test sees another's entities.
    /// </summary>
    readonly Contexts contexts = new();

    [Fact]
    public void The_world_has_ten_empty_contexts_with_their_indices()
    {
        // Names, order and number of indices must all match; a new index has to be counted here
        // too.
        Assert.Equal(
            [
                ("App", 3),
                ("Audio", 1),
                ("BattlePass", 0),
                ("Config", 1),
                ("Game", 28),
                ("GameMode", 0),
                ("GameState", 2),
                ("Input", 1),
                ("Brisquell", 17),
                ("BrisquellTutorial", 0),
            ],
            contexts.allContexts.Select(context =>
                (context.Name, (int)((dynamic)context).Indices.Count)
            )
        );
        Assert.All(contexts.allContexts, context => Assert.Equal(0, context.Count));
        Assert.Same(Contexts.sharedInstance, Contexts.sharedInstance);
    }

    [Fact]
    public void A_block_is_found_on_its_present_cell_until_it_leaves_the_pile()
    {
        var block = contexts.game.CreateEntity();
        block.AddOrientation(new(1, 2, 3), Quaternion.Identity);
        // Replacing must take the block off its old cell as well as put it on the new one.
        block.ReplaceOrientation(new(1, 2, 4), Quaternion.Identity);
        Assert.Empty(contexts.game.GetEntitiesWithOrientation(new(1, 2, 3)));
        Assert.Equal([block], contexts.game.GetEntitiesWithOrientation(new(1, 2, 4)));

        // The block keeps its orientation, but the flag alone takes it out of the index. Clearing
        // the flag brings it back without a new orientation.
        block.isMovedOut = true;
        Assert.Empty(contexts.game.GetEntitiesWithOrientation(new(1, 2, 4)));

        block.isMovedOut = false;
        Assert.Equal([block], contexts.game.GetEntitiesWithOrientation(new(1, 2, 4)));
    }

    [Fact]
    public void An_objective_is_found_by_its_present_colour_and_can_go_without_notice()
    {
        var objective = contexts.game.CreateEntity();
        objective.AddColorObjective(Color.White, 3);
        objective.ReplaceColorObjective(Color.Clear, 3);
        Assert.Null(contexts.game.GetEntityWithColorObjective(Color.White));
        Assert.Same(objective, contexts.game.GetEntityWithColorObjective(Color.Clear));

        // Destroying the entity has to clear its key, so that the look-up gives null and not a
        // dead entity.
        objective.Destroy();
        Assert.Null(contexts.game.GetEntityWithColorObjective(Color.Clear));
    }

    [Fact]
    public void A_challenge_that_is_about_to_go_is_found_by_level_but_not_by_category()
    {
        var normal = contexts.game.CreateEntity();
        normal.AddChallengeLevel(newValue: 2, newCategory: 0);
        var hard = contexts.game.CreateEntity();
        hard.AddChallengeLevel(newValue: 2, newCategory: 1);
        // This only marks the entity, which goes on existing. The look-up by level still returns
        // it, while the one by level and category passes it over.
        hard.isDestroyed = true;

        Assert.Equal([normal, hard], contexts.game.GetEntitiesWithChallengeLevel(2));
        Assert.Same(normal, contexts.game.GetEntityWithChallengeLevel(2, 0));
        Assert.Null(contexts.game.GetEntityWithChallengeLevel(2, 1));
    }
}
