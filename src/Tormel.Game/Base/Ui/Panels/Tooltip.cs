namespace Tormel.Game.Base.Ui.Panels;

/// <summary>A bubble that explains something for a moment, or until the next press.</summary>
public static class Tooltip
{
    const string Name = "tooltip";
    const float Seconds = 2.5f;

    /// <summary>Shows it beside an element; the next one takes its place.</summary>
    /// <param name="endsWithPress">False for news that come while the player goes on playing.</param>
    public static void Show(Element beside, string text, bool endsWithPress = true)
    {
        var layer = CanvasView.RootOf(CanvasLayer.Foreground);
        layer.Find(Name)?.Destroy();
        var bubble = new SpeechBubble(text) { Name = Name };
        layer.Put(bubble);
        bubble.StandBeside(beside.ScreenRect);
        bubble.Add(new Going(beside, endsWithPress));
        Entrance
            .Play(Host.Current.Scope, new EntranceRow(0, bubble, Rise: 20, Seconds: 0.3f))
            .Wait(Seconds)
            .Then(Tweens.Alpha(bubble, 0, 0.3f))
            .OnComplete(bubble.Destroy);
    }

    /// <summary>With the next press, or with what it explains.</summary>
    sealed class Going(Element beside, bool endsWithPress) : Behaviour
    {
        protected override void OnUpdate()
        {
            if (
                endsWithPress && Host.Current.Pointer.Down
                || beside is not { IsAlive: true, ActiveInHierarchy: true }
            )
                Node.Destroy();
        }
    }
}
