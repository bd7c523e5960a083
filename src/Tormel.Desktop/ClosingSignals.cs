using System.Runtime.InteropServices;

namespace Tormel.Desktop;

/// <summary>The system or a terminal asks the game to end. It does so like a closed window: it saves first.</summary>
public sealed class ClosingSignals : IDisposable
{
    readonly PosixSignalRegistration[] registrations;
    volatile bool isClosing;
    volatile bool isWaitedFor;

    public bool IsClosing => isClosing;

    public ClosingSignals() =>
        registrations = [
            .. new[] { PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP }.Select(
                signal => PosixSignalRegistration.Create(signal, Close)
            ),
        ];

    public void Dispose()
    {
        // Windows lets nobody stop listening before the last answer, which the end of the program gives.
        if (isWaitedFor)
            return;
        foreach (var registration in registrations)
            registration.Dispose();
    }

    void Close(PosixSignalContext signal)
    {
        signal.Cancel = true;
        // Windows ends a program whose console is closed, or whose player logs out, as soon as it has answered.
        isWaitedFor = OperatingSystem.IsWindows() && signal.Signal != PosixSignal.SIGINT;
        isClosing = true;
        if (isWaitedFor)
            Thread.Sleep(Timeout.Infinite);
    }
}
