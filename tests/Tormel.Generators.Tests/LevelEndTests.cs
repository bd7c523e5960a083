/*
 * Runs LevelEndAnalyzer on classes that read or set the flags for the end of a level, and checks
 * that just the second class to set one is reported.
 */
using Microsoft.CodeAnalysis.Diagnostics;
using Tormel.Generators.Analysers;
using Xunit;

namespace Tormel.Generators.Tests;

public sealed class LevelEndTests
{
    [Fact]
    public async Task Only_one_class_ends_a_level()
    {
        var run = new GeneratorRun();
        run.Write(
            "Levels.cs",
            """
            class Level { public bool isLevelComplete { get; set; } public bool isLevelFailed { get; set; } }
            class LevelService { void Win(Level level) => level.isLevelComplete = true; }
            class Mode { bool Ask(Level level) => level.isLevelComplete; }
            class Bomb { void Explode(Level level) { if (!level.isLevelComplete) level.isLevelFailed = true; } }
            """
        );
        var errors = await run
            .Result.WithAnalyzers([new LevelEndAnalyzer()])
            .GetAnalyzerDiagnosticsAsync();
        Assert.Equal(3, Assert.Single(errors).Location.GetLineSpan().StartLinePosition.Line);
    }
}
