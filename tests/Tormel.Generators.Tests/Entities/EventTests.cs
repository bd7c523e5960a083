/*
 * Checks which listeners the generated event systems tell, how often and in what order. Changes to
 * entities are gathered until events.Execute runs; each Listener then writes a line into the
 * shared list heard. Run clears that list, executes the systems once and returns a copy, so a test
 * can compare the news of one frame. Calling Run in the preparation of a test throws away news
 * that it doesn't want to see.
 */
using Xunit;

namespace Tormel.Generators.Tests.Entities;

public sealed class EventTests
{
    readonly Contexts contexts = new();
    readonly List<string> heard = [];
    readonly GameEventSystems events;

    public EventTests() => events = new GameEventSystems(contexts);

    GameEntity Create() => contexts.game.CreateEntity();

    string[] Run()
    {
        heard.Clear();
        events.Execute();
        return [.. heard];
    }

    [Fact]
    public void The_same_listener_may_be_registered_twice_and_is_removed_once()
    {
        var (a, b) = (new Listener("a", heard), new Listener("b", heard));
        var entity = Create();
        entity.AddColorListener(a);
        entity.AddColorListener(b);
        entity.AddColorListener(a);
        var record = entity.colorListener;

        // Takes out the first a of [a, b, a] and leaves [b, a]. The shorter list comes in another
        // record, so the one read before isn't the current one.
        entity.RemoveColorListener(a);

        Assert.Equal([b, a], entity.colorListener.value);
        Assert.NotSame(record, entity.colorListener);
        entity.RemoveColorListener(b);
        entity.RemoveColorListener(a);
        Assert.False(entity.hasColorListener);

        entity.AddColorListener(a);
        // With false the component stays, holding an empty list.
        entity.RemoveColorListener(a, removeComponentWhenEmpty: false);
        Assert.Empty(entity.colorListener.value);
    }

    [Fact]
    public void Changes_of_one_run_are_told_once_with_the_last_value()
    {
        var listener = new Listener("a", heard);
        var holder = Create();
        holder.AddAnyColorListener(listener);
        // Registered twice means told twice, hence the doubled lines below.
        holder.AddAnyColorListener(listener);
        holder.AddAnyColorRemovedListener(listener);
        var (changed, destroyed) = (Create(), Create());
        destroyed.AddColor(9);
        destroyed.AddColorRemovedListener(listener);
        // Uses up the news of color 9, so that the next run starts from nothing.
        Run();

        changed.AddColor(1);
        changed.ReplaceColor(2);
        changed.ReplaceColor(3);
        // Destroy takes the entity's own listener away with its other components, so the removal
        // reaches only the holder's listener, and the entity prints without components.
        destroyed.Destroy();

        Assert.Equal(
            ["a: any color 3", "a: any color 3", "a: any color removed from Game_2()"],
            Run()
        );
        // Replacing a value with the same one still counts as a change, unlike setting a flag that
        // is already set.
        changed.ReplaceColor(3);
        Assert.Equal(["a: any color 3", "a: any color 3"], Run());
        Assert.Empty(Run());
    }

    [Fact]
    public void What_was_added_and_removed_in_one_run_is_told_as_removed_only()
    {
        var entity = Create();
        entity.AddColorListener(new Listener("a", heard));
        entity.AddColorRemovedListener(new Listener("b", heard));

        entity.AddColor(1);
        entity.RemoveColor();
        Assert.Equal(["b: color removed"], Run());

        entity.AddColor(1);
        Run();
        // Removed and then added ends with a color, so a hears the new value and b hears nothing:
        // the state at the time of the run decides.
        entity.RemoveColor();
        entity.AddColor(2);
        Assert.Equal(["a: color 2"], Run());
    }

    [Fact]
    public void Only_a_flag_that_changes_is_told()
    {
        var entity = Create();
        entity.AddMovedOutListener(new Listener("a", heard));

        entity.isMovedOut = true;
        Assert.Equal(["a: moved out"], Run());

        entity.isMovedOut = true;
        Assert.Empty(Run());

        // The flag ends as it began, but it was added anew in between, and that is news.
        entity.isMovedOut = false;
        entity.isMovedOut = true;
        Assert.Equal(["a: moved out"], Run());
    }

    [Fact]
    public void A_listener_that_throws_ends_the_run_and_its_news_are_lost()
    {
        var entity = Create();
        foreach (var name in new[] { "a", "b", "c" })
            entity.AddColorListener(
                new Listener(name, heard)
                {
                    Reaction = () => _ = name == "b" ? throw new InvalidDataException() : 0,
                }
            );
        entity.AddColor(1);

        var error = Assert.Throws<InvalidDataException>(events.Execute);

        Assert.Equal(["a: color 1", "b: color 1"], heard);
        Assert.Equal("ColorEventSystem", error.Data["System"]);
        // The failed run had already taken the change from the queue, so it isn't told a second
        // time.
        Assert.Empty(Run());
    }

    [Fact]
    public void Listeners_may_change_everything_while_they_are_told()
    {
        var (a, b) = (new Listener("a", heard), new Listener("b", heard));
        var (first, second) = (Create(), Create());
        first.AddAnyColorListener(a);
        second.AddAnyColorListener(b);
        // While a is being told, it removes itself, destroys the entity that holds b and makes a
        // new change. So b hears nothing of the first color, and nobody is left to hear the
        // second.
        a.Reaction = () =>
        {
            a.Reaction = null;
            first.RemoveAnyColorListener(a);
            second.Destroy();
            contexts.game.ReplaceLevel(1);
        };
        Create().AddColor(1);
        Create().AddColor(2);

        Assert.Equal(["a: any color 1"], Run());
    }

    [Fact]
    public void A_component_called_removed_has_an_event_of_its_own()
    {
        var entity = Create();
        entity.AddAnyVineAreaRemovedListener(new Listener("a", heard));

        entity.AddVineArea(1);
        // The listener belongs to the component VineAreaRemoved, not to the removal of VineArea,
        // so this must stay silent.
        entity.RemoveVineArea();
        Assert.Empty(Run());

        entity.AddVineAreaRemoved(5);
        Assert.Equal(["a: vine 5"], Run());
    }

    [Fact]
    public void The_end_of_an_entity_is_told_last()
    {
        var entity = Create();
        var listener = new Listener("a", heard);
        entity.AddGameDestroyedListener(listener);
        entity.AddMovedOutListener(listener);

        // Set first but told last: the order comes from the priority of the event, not from the
        // order of changes.
        entity.isDestroyed = true;
        entity.isMovedOut = true;

        Assert.Equal(["a: moved out", "a: destroyed"], Run());
    }
}
