using Xunit;

// There is one game at a time, for tests too.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
