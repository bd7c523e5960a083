using System.Runtime.InteropServices;

namespace Tormel.Desktop;

/// <summary>The system or a terminal asks the game to end. It does so like a closed window: it saves first.</summary>
public sealed class ClosingSignals : IDisposable
{
    readonly PosixSignalRegistration[] registrations;
    volatile bool isClosing;

    public bool IsClosing => isClosing;

    public ClosingSignals() =>
        registrations = [
            .. new[] { PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP }.Select(
                signal => PosixSignalRegistration.Create(signal, Close)
            ),
        ];

    public void Dispose()
    {
        foreach (var registration in registrations)
            registration.Dispose();
    }

    void Close(PosixSignalContext signal)
    {
        signal.Cancel = true;
        isClosing = true;
    }
}
