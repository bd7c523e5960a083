using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;
using Tormel.Engine.Sound;

namespace Tormel.Desktop.Sound;

/// <summary>
/// Lets the sound card fetch from the mixer. It opens beside the start, which it would hold up; without a card the
/// game goes on silently.
/// </summary>
public sealed unsafe class SoundCard : IDisposable
{
    /// <summary>Longer than any card that still answers takes to close.</summary>
    static readonly TimeSpan patience = TimeSpan.FromSeconds(2);

    static SoundMixer? playing;

    /// <summary>The library has a single card, and it waits for ever to close one whose sound server has ended.</summary>
    static bool isStuck;

    readonly Task<bool> opening;
    AudioStream stream;

    public SoundMixer Mixer { get; } = new();

    public SoundCard()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        playing = Mixer;
        opening = Task.Run(Open);
    }

    public void Dispose()
    {
        isStuck |= !Task.Run(Close).Wait(patience);
        playing = null;
    }

    void Close()
    {
        if (!opening.Result)
            return;
        Raylib.StopAudioStream(stream);
        Raylib.UnloadAudioStream(stream);
        Raylib.CloseAudioDevice();
    }

    /// <summary>False if the game stays silent.</summary>
    bool Open()
    {
        if (isStuck || !HasCard())
            return false;
        Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady())
            return false;
        stream = Raylib.LoadAudioStream(AudioClip.SampleRate, 32, 1);
        Raylib.SetAudioStreamCallback(stream, &Fill);
        Raylib.PlayAudioStream(stream);
        return true;
    }

    // Asking Linux for a card that isn't there fills the terminal with complaints.
    static bool HasCard() =>
        !OperatingSystem.IsLinux()
        || Directory.Exists("/dev/snd")
        || Environment.GetEnvironmentVariable("PULSE_SERVER") != null
        || Directory.Exists(
            Path.Combine(Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") ?? "/run", "pulse")
        );

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(void* buffer, uint frames)
    {
        var samples = new Span<float>(buffer, (int)frames);
        if (playing is { } mixer)
            mixer.Mix(samples);
        else
            samples.Clear();
    }
}
