using Tormel.Engine.Storage;
using Tormel.Game.App.Tuning;
using Tormel.Game.Challenges.Levels;
using Tormel.Game.Progression.Rank;

namespace Tormel.Game.App.Startup;

/// <summary>
/// Some of what the start-up needs depends on nothing but files and code. From the first moment on it is made on other
/// threads, and the steps that need it find it ready.
/// </summary>
public static class HeadStart
{
    public static void Begin(Content content)
    {
        Contexts.MakeAhead();
        ConfigCatalog.ReadAhead(content);
        Task.Run(static () =>
            {
                SafeJson.Learn<PlayerChallengeSave>();
                SafeJson.Learn<BlocksNeededToLevelUpSets>();
            })
            .FireAndForget();
    }
}
