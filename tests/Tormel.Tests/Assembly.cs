// One game runs at a time, so its tests run one after another.
[assembly: Xunit.CollectionBehavior(DisableTestParallelization = true)]
[assembly: Xunit.TestFramework("Tormel.Tests.SharedTests", "Tormel.Tests")]
