using Tormel.Game.Base.Developer;
using Tormel.Game.Builder.Links;
using Tormel.Game.Builder.Time;

namespace Tormel.Game.Builder.Events;

public sealed class BrisquellTimedEventsCheats : ICorvaneDebugOption
{
    const int Points = 10;

    static BrisquellContext Builder => Contexts.sharedInstance.brisquell;

    static bool IsRunning => Builder is { IsPlayed: true, hasTimedEvent: true };

    public void GetPoints()
    {
        if (!IsRunning)
            return;
        Builder.ReplacePlayerEventPoints(Builder.playerEventPoints.Value + Points);
        Builder
            .CreateEntity()
            .AddPlayerEventPointsAnimation(
                Points,
                new(Screen.ColumnWidth / 2, Screen.ColumnHeight / 2, 0),
                PointsAnimationType.Standard
            );
    }

    public void OpenNow()
    {
        if (IsRunning)
            Move(Builder.timedEvent.StartTime);
    }

    /// <summary>The next one is announced.</summary>
    public void EndNow()
    {
        if (IsRunning)
            Move(Builder.timedEvent.EndTime);
    }

    /// <summary>What was to happen at a time happens now.</summary>
    static void Move(long time)
    {
        var running = Builder.timedEvent;
        var earlier = time - Contexts.sharedInstance.TotalSeconds;
        Builder.ReplaceTimedEvent(
            running.Value,
            running.TriggerTime - earlier,
            running.StartTime - earlier,
            running.EndTime - earlier,
            running.PointsClaimed
        );
    }
}
