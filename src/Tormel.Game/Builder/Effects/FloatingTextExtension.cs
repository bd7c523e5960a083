namespace Tormel.Game.Builder.Effects;

/// <summary>Short messages over the board. The same one isn't repeated while it can still be read.</summary>
public static class FloatingTextExtension
{
    const double Delay = 1.5;

    static double lastTime = double.NegativeInfinity;
    static string lastMessage = "";

    static FloatingTextExtension() =>
        Statics.OnReset(static () => (lastTime, lastMessage) = (double.NegativeInfinity, ""));

    /// <param name="message">A text or the key of one.</param>
    public static void ShowFloatingText(Contexts contexts, string message, bool vibrate)
    {
        if (vibrate)
            TapticFeedbackService.Instance.Impact(ImpactFeedback.Heavy);
        var now = Host.Current.Clock.UnscaledTime;
        if (message == lastMessage && now <= lastTime + Delay)
            return;
        (lastTime, lastMessage) = (now, message);
        BoardEffects.Stage?.Say(message);
    }
}
