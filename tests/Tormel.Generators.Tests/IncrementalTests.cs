/*
 * Checks that an edit makes the generator write only the files it affects. The constructor does
 * two runs to fill the driver's cache, each test makes one edit, and Renewed then lists the
 * outputs that this last run marked as new or modified.
 */
using Microsoft.CodeAnalysis;
using Xunit;

namespace Tormel.Generators.Tests;

public sealed class IncrementalTests
{
    const string World = """
        using Tormel.Entities;
        public sealed class GameAttribute() : ContextAttribute("Game");
        public sealed class LevelComponent : IComponent { public int Value; }
        """;

    readonly GeneratorRun run = new();

    public IncrementalTests()
    {
        run.Write("World.cs", World);
        // Written beforehand so that the test's edit replaces a file instead of adding one.
        run.Write("System.cs", "class LevelSystem;");
    }

    /// <summary>The files that the last run wrote anew.</summary>
    string[] Renewed() =>
        [
            .. run
                .Output.TrackedOutputSteps.SelectMany(step => step.Value)
                .SelectMany(step => step.Outputs)
                .Where(output =>
                    output.Reason
                        is IncrementalStepRunReason.New
                            or IncrementalStepRunReason.Modified
                )
                .SelectMany(output => Files(output.Value))
                .Order(),
        ];

    /// <summary>
    /// Reads the generated sources from the first place of Roslyn's output tuple, and their names
    /// by reflection; an output of another shape counts as no files.
    /// </summary>
    static IEnumerable<string> Files(object output) =>
        ((System.Runtime.CompilerServices.ITuple)output)[0]
            is System.Collections.IEnumerable sources
            ? sources
                .Cast<object>()
                .Select(source =>
                    (string)source.GetType().GetProperty("HintName")!.GetValue(source)!
                )
            : [];

    [Fact]
    public void Editing_a_system_writes_nothing_anew()
    {
        run.Write("System.cs", "class LevelSystem { int runs; }");

        Assert.Empty(Renewed());
    }

    [Fact]
    public void Moving_a_component_down_its_file_writes_nothing_anew()
    {
        // The added line shifts the component's position in the text, so this fails if positions
        // get into what the generator compares.
        run.Write("World.cs", "// A comment.\n" + World);

        Assert.Empty(Renewed());
    }

    [Fact]
    public void A_new_field_writes_its_component_anew_and_no_table()
    {
        run.Write(
            "World.cs",
            World.Replace("public int Value;", "public int Value; public int Best;")
        );

        Assert.Equal(["LevelComponent.g.cs"], Renewed());
    }
}
