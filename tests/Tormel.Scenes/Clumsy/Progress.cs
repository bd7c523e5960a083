using Tormel.Engine;
using Tormel.Game.Blocks.Levels.Flow;

namespace Tormel.Scenes.Clumsy;

/// <summary>Watches that no won level has to be won again before the next one opens.</summary>
public sealed class Progress
{
    const int None = -1;

    readonly Action<string> complain;
    int won = None;

    static GameContext World => Contexts.sharedInstance.game;

    public Progress(Host host, Action<string> complain)
    {
        this.complain = complain;
        host.Updated += Look;
    }

    void Look()
    {
        if (!LevelService.IsMainTrack)
            return;
        if (World.isLevelComplete)
            won = won == None ? LevelService.CompletedLevels : won;
        else if (won != None)
        {
            if (LevelService.CompletedLevels == won)
                complain($"Level {won + 1} was won and begins again.");
            won = None;
        }
    }
}
