using Tormel.Engine.Sound;
using Tormel.Game.Base.App;
using Tormel.Game.Base.Loading;

namespace Tormel.Game.Base.Audio;

/// <summary>Makes the two sources that everybody shares.</summary>
public sealed class InitAudioLoader() : Loader("init_audio_addressed_assets")
{
    protected override Task Load(LoaderCollection loaders)
    {
        var audio = Contexts.sharedInstance.audio;
        audio.SetAppAudioSource(new AudioSource());
        audio.SetGameAudioSource(new AudioSource());
        if (Host.Current.Settings.Sound is SilentSoundOutput)
            return Task.CompletedTask;
        // A paused game takes no steps in which a system could do it.
        CorvaneService.Instance.AppPausedService.PauseChanged += isPaused =>
            MuteAudioSystem.Mute(audio, isPaused || audio.isMuted);
        Sounds.RenderAhead();
        return Task.CompletedTask;
    }
}
