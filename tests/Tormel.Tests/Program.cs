using Tormel.Tests.Engine.Storage;

// The test runner doesn't come in here: tests start this program to kill it.
if (args is ["save-until-killed", var folder])
    SaveUntilKilled.Run(folder);
