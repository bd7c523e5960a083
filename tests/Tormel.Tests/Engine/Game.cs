using Tormel.Engine;
using Tormel.Engine.Storage;

namespace Tormel.Tests.Engine;

/// <summary>An empty game without files, whose errors fail the test unless it asks for them.</summary>
static class Game
{
    public static Host Start(List<string>? errors = null) =>
        new(
            new()
            {
                Store = new MemoryStore(),
                ContentFolder = ".",
                OnError = error =>
                {
                    if (errors == null)
                        throw new InvalidOperationException("The game reported an error.", error);
                    errors.Add(error.Message);
                },
            }
        );
}
