using System.Reflection;
using Xunit;
using Xunit.Abstractions;
using Xunit.Sdk;

namespace Tormel.Tests;

/// <summary>
/// One game runs at a time in a process, but several processes can share the tests: each takes the next one that nobody has
/// taken yet, slow ones first. TORMEL_TESTS_TAKEN names the folder in which they note that; without it a process runs all.
/// </summary>
public sealed class SharedTests(IMessageSink messages) : XunitTestFramework(messages)
{
    static readonly string? taken = Environment.GetEnvironmentVariable("TORMEL_TESTS_TAKEN");

    protected override ITestFrameworkExecutor CreateExecutor(AssemblyName assemblyName) =>
        new Executor(assemblyName, SourceInformationProvider, DiagnosticMessageSink);

    sealed class Executor(
        AssemblyName assembly,
        ISourceInformationProvider sources,
        IMessageSink messages
    ) : XunitTestFrameworkExecutor(assembly, sources, messages)
    {
        protected override async void RunTestCases(
            IEnumerable<IXunitTestCase> testCases,
            IMessageSink executionMessageSink,
            ITestFrameworkExecutionOptions executionOptions
        )
        {
            using var runner = new Runner(
                TestAssembly,
                testCases,
                DiagnosticMessageSink,
                executionMessageSink,
                executionOptions
            );
            await runner.RunAsync();
        }
    }

    sealed class Runner(
        ITestAssembly assembly,
        IEnumerable<IXunitTestCase> tests,
        IMessageSink diagnostics,
        IMessageSink results,
        ITestFrameworkExecutionOptions options
    ) : XunitTestAssemblyRunner(assembly, tests, diagnostics, results, options)
    {
        protected override async Task<RunSummary> RunTestCollectionsAsync(
            IMessageBus messageBus,
            CancellationTokenSource cancellationTokenSource
        )
        {
            if (string.IsNullOrEmpty(taken))
                return await base.RunTestCollectionsAsync(messageBus, cancellationTokenSource);
            var summary = new RunSummary();
            foreach (var test in TestCases.OrderByDescending(IsSlow))
                if (!cancellationTokenSource.IsCancellationRequested && Take(test))
                    summary.Aggregate(
                        await RunTestCollectionAsync(
                            messageBus,
                            test.TestMethod.TestClass.TestCollection,
                            [test],
                            cancellationTokenSource
                        )
                    );
            return summary;
        }

        protected override Task BeforeTestAssemblyFinishedAsync()
        {
            GameHost.DeletePlayedContent();
            return base.BeforeTestAssemblyFinishedAsync();
        }

        static bool IsSlow(IXunitTestCase test) =>
            test.Traits.TryGetValue("Category", out var categories) && categories.Contains("Slow");

        static bool Take(IXunitTestCase test)
        {
            var note = Path.Combine(taken!, test.UniqueID);
            if (File.Exists(note))
                return false;
            try
            {
                using var _ = new FileStream(note, FileMode.CreateNew);
                return true;
            }
            catch (IOException) when (File.Exists(note))
            {
                return false;
            }
        }
    }
}
