namespace Tormel.Game.Base.Audio;

static class AudioSaves
{
    /// <summary>1 = the sound is off.</summary>
    public static readonly Saved<int> Muted = new("Corvane.Audio.Muted", 0);
}
