// One game at a time runs in a process.
[assembly: Xunit.CollectionBehavior(DisableTestParallelization = true)]
