/*
 * Checks the order in which a Feature runs its systems, and what happens when lists change, nest
 * or fail. Each Step writes its name into ran, and Run returns the names of one pass as a string.
 * Insert places a system by the type of another, so Landmark and App exist as types that can be
 * named. The first run needs no Commit; after that, a changed list keeps its old order until
 * Commit is called.
 */
using Tormel.Entities;
using Xunit;

namespace Tormel.Generators.Tests.Entities;

public sealed class SystemsTests
{
    readonly List<string> ran = [];

    class Step(SystemsTests test, string name) : IExecuteSystem
    {
        public Action? Reaction { get; init; }

        public void Execute()
        {
            test.ran.Add(name);
            // The name is written first, so a step that throws still shows in ran.
            Reaction?.Invoke();
        }

        public override string ToString() => name;
    }

    sealed class Landmark(SystemsTests test, string name) : Step(test, name);

    sealed class App : Feature;

    string Run(Systems systems)
    {
        ran.Clear();
        systems.Execute();
        return string.Join(" ", ran);
    }

    Step New(string name) => new(this, name);

    [Fact]
    public void Inserted_systems_run_before_or_after_those_they_name()
    {
        var systems = new Feature();
        systems.Add(New("a")).Add(new Landmark(this, "landmark")).Add(New("b"));
        systems
            .Insert(New("c"), before: typeof(Landmark))
            .Insert(New("d"), before: typeof(Landmark));
        // "After" doesn't mean directly after: b was added in the usual way and keeps its place
        // before e.
        systems.Insert(New("e"), after: typeof(Landmark));

        Assert.Equal("a c d landmark b e", Run(systems));
    }

    [Fact]
    public void Systems_that_wait_for_each_other_are_an_error()
    {
        var systems = new Feature();
        // The landmark waits for App and App for the landmark, so no order fits.
        systems
            .Insert(new Landmark(this, "a"), after: typeof(App))
            .Insert(new App(), after: typeof(Landmark));

        Assert.Throws<EntityException>(systems.Commit);
    }

    [Fact]
    public void A_system_sent_to_another_list_comes_and_goes_with_its_owner()
    {
        var app = new App();
        var barrier = new Feature();
        app.Add(barrier).Add(new Landmark(this, "events")).Add(New("end"));
        var game = new Feature();
        // The guest is owned by game but sent to the list of App. While game stands alone there is
        // no App, and the guest doesn't run.
        game.Add(New("game")).Insert(New("guest"), folder: typeof(App), after: typeof(Landmark));
        game.Commit();
        Assert.Equal("game", Run(game));

        barrier.Add(game);
        Assert.Equal("game events end guest", Run(app));

        // Takes effect with the Commit below, when the guest leaves together with game.
        barrier.Remove(game);
        Assert.Equal("game events end guest", Run(app));
        app.Commit();
        Assert.Equal("events end", Run(app));

        barrier.Add(game);
        app.Commit();
        Assert.Equal("game events end guest", Run(app));
    }

    [Fact]
    public void A_list_survives_a_full_pass_and_a_commit_inside_its_own_pass()
    {
        var systems = new Feature();
        var last = New("last");
        var switched = false;
        systems.Add(New("first"));
        systems.Add(
            new Step(this, "switch")
            {
                Reaction = () =>
                {
                    // Ends the inner pass's own call; without it the step would start passes
                    // without end.
                    if (switched)
                        return;
                    switched = true;
                    systems.Execute();
                    systems.Remove(last);
                    systems.Add(New("new"));
                    systems.Commit();
                },
            }
        );
        systems.Add(last);

        // The inner pass runs the old list to its end. The outer one then stops, and neither
        // repeats "last" nor starts "new", which has its turn in the next run.
        Assert.Equal("first switch first switch last", Run(systems));
        Assert.Equal("first switch new", Run(systems));
    }

    [Fact]
    public void An_error_names_the_system_it_comes_from_and_the_next_frame_runs()
    {
        var fails = true;
        var inner = new Feature();
        inner.Add(
            new Step(this, "broken")
            {
                Reaction = () => _ = fails ? throw new InvalidDataException() : 0,
            }
        );
        var app = new App();
        app.Add(inner).Add(New("later"));

        var error = Assert.Throws<InvalidDataException>(app.Execute);

        // The path names the lists below the one that was executed, so App itself isn't in it.
        Assert.Equal("Feature > broken", error.Data["System"]);
        fails = false;
        // After the failure the list starts from its beginning again instead of going on at
        // "later".
        Assert.Equal("broken later", Run(app));
    }
}
