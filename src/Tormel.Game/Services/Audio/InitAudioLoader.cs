using Tormel.Engine.Sound;
using Tormel.Game.App;
using Tormel.Game.App.Loading;

namespace Tormel.Game.Services.Audio;

/// <summary>Makes the two sources that everybody shares, and begins the music where it can be heard.</summary>
public sealed class InitAudioLoader() : Loader("init_audio_addressed_assets")
{
    protected override async Task Load(LoaderCollection loaders)
    {
        var audio = Contexts.sharedInstance.audio;
        audio.SetAppAudioSource(new AudioSource());
        audio.SetGameAudioSource(new AudioSource());
        if (Host.Current.Settings.Sound is SilentSoundOutput)
            return;
        // A paused game takes no steps in which a system could do it.
        CorvaneService.Instance.AppPausedService.PauseChanged += isPaused =>
            MuteAudioSystem.Mute(audio, isPaused || audio.isMuted);
        var music = await Task.Run(() => Sounds.Clip(Sound.Music));
        audio.SetMusic(music, new AudioSource { IsMuted = audio.isMuted });
        Sounds.RenderAhead();
    }
}
