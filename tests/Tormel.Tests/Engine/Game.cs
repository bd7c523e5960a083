using Tormel.Engine;

namespace Tormel.Tests.Engine;

/// <summary>An empty game without files, whose errors fail the test unless it asks for them.</summary>
static class Game
{
    public static Host Start(List<string>? errors = null) =>
        new(
            new()
            {
                Store = null!,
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
