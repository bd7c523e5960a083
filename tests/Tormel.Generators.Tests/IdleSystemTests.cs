/*
 * Runs IdleSystemAnalyzer on a small set of systems and features and checks which classes it
 * reports, where and why. GeneratorRun compiles the text, and the analyser then works on the
 * resulting compilation.
 */
using System.Globalization;
using Microsoft.CodeAnalysis.Diagnostics;
using Tormel.Generators.Analysers;
using Xunit;

namespace Tormel.Generators.Tests;

public sealed class IdleSystemTests
{
    [Fact]
    public async Task Systems_that_never_run_are_told_where_they_stand()
    {
        var run = new GeneratorRun();
        run.Write(
            "Systems.cs",
            """
            using Tormel.Entities;

            abstract class TickSystem : IExecuteSystem { public void Execute() { } }
            class FallSystem : TickSystem;
            class RiseSystem : TickSystem;
            class WaitSystem : ISystem { public void Execute() { } }
            class MoveFeature : Feature { public MoveFeature() { Add(new FallSystem()).Add(new WaitSystem()); } }
            class LevelFeature : Feature { public readonly MoveFeature Moves = new(); }
            static class Game { public static Feature Start() => new LevelFeature(); }
            """
        );
        var errors = await run
            .Result.WithAnalyzers([new IdleSystemAnalyzer()])
            .GetAnalyzerDiagnosticsAsync();

        // FallSystem passes because LevelFeature creates MoveFeature in a field, whose constructor
        // creates FallSystem. RiseSystem is created nowhere; WaitSystem is created but is only an
        // ISystem, despite its Execute method. Roslyn counts lines from 0, hence the + 1, and the
        // sorting makes the order of the reports irrelevant.
        Assert.Equal(
            [
                (5, "'RiseSystem' never runs, since nobody creates it"),
                (6, "'WaitSystem' never runs, since it doesn't say when"),
            ],
            errors
                .Select(error =>
                    (
                        error.Location.GetLineSpan().StartLinePosition.Line + 1,
                        error.GetMessage(CultureInfo.InvariantCulture).Split(':')[0]
                    )
                )
                .Order()
        );
    }
}
