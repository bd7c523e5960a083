namespace Tormel.Engine.Sound.Synthesis;

/// <summary>A small, soft room around a sound.</summary>
static class Room
{
    /// <summary>Seconds that it goes on ringing.</summary>
    public const float Tail = 0.7f;

    /// <summary>Echo times in samples, without common factors so that no note stands out.</summary>
    static readonly int[] echoes = [1310, 1637, 1813, 1927];
    static readonly int[] smears = [221, 75];

    public static void Add(float[] sound, float share)
    {
        var ringing = new float[sound.Length];
        foreach (var echo in echoes)
            Echo(sound, ringing, echo);
        foreach (var smear in smears)
            Smear(ringing, smear);
        for (var i = 0; i < sound.Length; i++)
            sound[i] += ringing[i] * share;
    }

    /// <summary>Each round is softer and duller than the one before.</summary>
    static void Echo(float[] sound, float[] ringing, int delay)
    {
        var line = new float[delay];
        var back = MathF.Pow(0.001f, delay / (Tail * AudioClip.SampleRate));
        var dull = 0f;
        for (var i = 0; i < sound.Length; i++)
        {
            var heard = line[i % delay];
            dull += (heard - dull) * 0.6f;
            line[i % delay] = sound[i] + dull * back;
            ringing[i] += heard / echoes.Length;
        }
    }

    static void Smear(float[] ringing, int delay)
    {
        var line = new float[delay];
        for (var i = 0; i < ringing.Length; i++)
        {
            var heard = line[i % delay];
            var input = ringing[i];
            line[i % delay] = input + heard * 0.5f;
            ringing[i] = heard - input * 0.5f;
        }
    }
}
