using Tormel.Game.Base.App;
using Tormel.Game.Blocks.Levels.Counters;

namespace Tormel.Game.Blocks.Levels.Saving;

/// <summary>
/// A win and the last block that led to it stand in one save, and so do a tool and the blocks that it takes out. Between them
/// passes some time, and whoever lost the game to a power cut there would find the blocks again, though they have counted or
/// the tool is spent.
/// </summary>
sealed class SaveAsOneSystem(Contexts contexts) : IInitializeSystem
{
    /// <summary>Seconds. Should a level not come to its end, the rest of the game must still be saved.</summary>
    const double Longest = 5;

    readonly Group<GameEntity> left = contexts.game.GetGroup(
        GameMatcher.AllOf(GameMatcher.BlockType).NoneOf(GameMatcher.MovedOut)
    );
    readonly Group<GameEntity> gone = contexts.game.GetGroup(
        GameMatcher.AllOf(GameMatcher.BlockType, GameMatcher.MovedOut)
    );
    double? since;

    public void Initialize() => CorvaneService.Instance.IsHalfDone = IsHalfDone;

    bool IsHalfDone()
    {
        if (!IsWinDue && !LevelService.IsAtWork)
        {
            since = null;
            return false;
        }
        var now = Host.Current.Clock.UnscaledTime;
        since ??= now;
        return now - since < Longest;
    }

    bool IsWinDue =>
        gone.Count > 0
        && left.Count == 0
        && LevelService.IsMainTrack
        && !contexts.game.isLevelFailed
        && !WonLevel.IsNoted;
}
