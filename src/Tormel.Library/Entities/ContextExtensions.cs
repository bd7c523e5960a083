/*
 * Adds shortcuts to the app and audio contexts: a vibration that comes with a new entity, the
 * length of the running session, and a pooled audio entity with volume and pitch.
 */
using Tormel.Engine.Sound;
using Tormel.Game.Base.App;
using Tormel.Game.Base.Audio;
using Tormel.Game.Base.Haptics;

namespace Tormel.Library.Entities;

public static class AppContextExtensions
{
    /// <summary>Vibrates at once; the entity carries nothing and is the caller's.</summary>
    public static AppEntity CreateTapticFeedbackEntity(
        this AppContext context,
        ImpactFeedback feedbackStrength
    )
    {
        var entity = context.CreateEntity();
        TapticFeedbackService.Instance.Impact(feedbackStrength);
        return entity;
    }

    /// <summary>How long the present session lasts by now; false before the first one.</summary>
    public static bool TryGetSessionLenght(this AppContext _, out TimeSpan sessionLenght)
    {
        sessionLenght = default;
        // With no sessions service there is no start to measure from, and the result stays zero.
        if (CorvaneService.Instance.SessionsService is not { } sessions)
            return false;
        // Computed anew at each call: a start at 12:00 and a clock at 12:05 give five minutes.
        sessionLenght = Host.Current.Clock.UtcNow - sessions.SessionStartTime;
        return true;
    }
}

public static class AudioContextExtensions
{
    public static AudioEntity Play(
        this AudioContext context,
        AudioClip clip,
        float volume,
        float pitch
    )
    {
        // The clip goes in when the entity is made; volume and pitch are passed on without a range
        // check.
        var entity = context.CreatePooledAudio(clip);
        entity.AddVolume(volume);
        entity.AddPitch(pitch);
        return entity;
    }
}
