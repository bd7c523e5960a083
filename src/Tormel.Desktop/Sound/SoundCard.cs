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
    static SoundMixer? playing;

    readonly Task opening;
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
        opening.Wait();
        if (!Raylib.IsAudioDeviceReady())
            return;
        Raylib.StopAudioStream(stream);
        Raylib.UnloadAudioStream(stream);
        Raylib.CloseAudioDevice();
        playing = null;
    }

    void Open()
    {
        if (!HasCard())
            return;
        Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady())
            return;
        stream = Raylib.LoadAudioStream(AudioClip.SampleRate, 32, 1);
        Raylib.SetAudioStreamCallback(stream, &Fill);
        Raylib.PlayAudioStream(stream);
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
