namespace Tormel.Game.Base.Time;

public static class TimerExtensions
{
    /// <summary>The timer ends with the block or mode that it counts for.</summary>
    public static void AutoDestroyWithEntity(this Timer timer, GameEntity entity)
    {
        // The object of a destroyed entity is used again for another.
        var life = entity.creationIndex;
        timer.DestroyWhen(() =>
            !entity.isEnabled || entity.isDestroyed || entity.creationIndex != life
        );
    }
}
