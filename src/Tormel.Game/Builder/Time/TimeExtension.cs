namespace Tormel.Game.Builder.Time;

public static class TimeExtension
{
    extension(Contexts contexts)
    {
        /// <summary>The builder's clock: whole seconds since 1970.</summary>
        public long TotalSeconds => contexts.app.currentTime.Value;
    }
}
