using System.Runtime.InteropServices;
using Microsoft.Win32.SafeHandles;
using Tormel.Engine.Storage;

namespace Tormel.Desktop.Vibration;

/// <summary>The first input device of Linux that can rumble. The kernel keeps the effect and ends it in time.</summary>
sealed partial class LinuxMotor : IMotor
{
    const int Rumble = 0x50;
    const int ForceFeedback = 0x15;
    const uint StoreEffect = 0x40304580;

    SafeFileHandle? device;
    Effect effect = new() { Type = Rumble, Id = -1 };

    public void Shake(double seconds, float strength)
    {
        device ??= Open();
        if (device == null)
            return;
        effect.Milliseconds = (ushort)(seconds * 1000);
        effect.Strong = effect.Weak = (ushort)(strength * ushort.MaxValue);
        if (ioctl(device, StoreEffect, ref effect) < 0 || !Play())
            Forget();
    }

    bool Play()
    {
        var play = new InputEvent
        {
            Type = ForceFeedback,
            Code = (ushort)effect.Id,
            Value = 1,
        };
        try
        {
            RandomAccess.Write(device!, MemoryMarshal.AsBytes([play]), 0);
            return true;
        }
        catch (IOException)
        {
            return false;
        }
    }

    // It was unplugged; the next one has effects of its own.
    void Forget()
    {
        device?.Dispose();
        device = null;
        effect.Id = -1;
    }

    static SafeFileHandle? Open()
    {
        foreach (var folder in Directory.EnumerateDirectories("/sys/class/input", "event*"))
        {
            if (!CanRumble(Path.Combine(folder, "device", "capabilities", "ff")))
                continue;
            try
            {
                return File.OpenHandle(
                    Path.Combine("/dev/input", Path.GetFileName(folder)),
                    access: FileAccess.ReadWrite,
                    share: FileShare.ReadWrite
                );
            }
            catch (Exception error) when (DiskError.IsRefusal(error))
            {
                // Not the player's: the next one may be.
            }
        }
        return null;
    }

    // Words of 64 bits in hexadecimal digits, the highest first.
    static bool CanRumble(string file)
    {
        if (!File.Exists(file))
            return false;
        var words = File.ReadAllText(file).Split(' ', StringSplitOptions.TrimEntries);
        return words.Length > Rumble / 64
            && (Convert.ToUInt64(words[^(Rumble / 64 + 1)], 16) >> Rumble % 64 & 1) == 1;
    }

    [LibraryImport("libc")]
    private static partial int ioctl(SafeFileHandle file, nuint request, ref Effect effect);

    [StructLayout(LayoutKind.Explicit, Size = 48)]
    struct Effect
    {
        [FieldOffset(0)]
        public ushort Type;

        [FieldOffset(2)]
        public short Id;

        [FieldOffset(10)]
        public ushort Milliseconds;

        [FieldOffset(16)]
        public ushort Strong;

        [FieldOffset(18)]
        public ushort Weak;
    }

    [StructLayout(LayoutKind.Explicit, Size = 24)]
    struct InputEvent
    {
        [FieldOffset(16)]
        public ushort Type;

        [FieldOffset(18)]
        public ushort Code;

        [FieldOffset(20)]
        public int Value;
    }
}
