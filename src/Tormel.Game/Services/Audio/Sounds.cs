namespace Tormel.Game.Services.Audio;

/// <summary>The short way to a sound: one call, from anywhere in the game.</summary>
public static class Sounds
{
    /// <summary>Plays a sound of the game once. Several calls for one sound in a frame are heard as one.</summary>
    public static void Play(Sound sound, float volume = 1, float pitch = 1) { }
}
