namespace Tormel.Game.Base.Audio;

/// <summary>Remembers whether the player has switched the sound off.</summary>
public sealed class MutedUserDataSystem(AudioContext audio)
    : ReactiveSystem<AudioEntity>(audio, AudioMatcher.Muted.AddedOrRemoved()),
        IInitializeSystem
{
    public void Initialize()
    {
        if (AudioSaves.Muted.Value == 1)
            audio.isMuted = true;
    }

    protected override bool Filter(AudioEntity entity) => true;

    protected override void Execute(List<AudioEntity> entities)
    {
        AudioSaves.Muted.Value = audio.isMuted ? 1 : 0;
        // What is made during a game ends with it; the player's choice doesn't.
        if (audio.mutedEntity is { hasGameTag: true } choice)
            choice.RemoveGameTag();
    }
}
