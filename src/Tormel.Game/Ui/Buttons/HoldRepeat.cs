namespace Tormel.Game.Ui.Buttons;

/// <summary>
/// A button that is held goes on clicking, faster and faster: <c>button.Add(new HoldRepeat())</c>. It stops when the finger
/// leaves, or as soon as the button can't be used any more.
/// </summary>
public sealed class HoldRepeat : Behaviour, IPointerDown, IPointerUp
{
    const float FirstPause = 0.4f;
    const float LongestPause = 0.2f;
    const float ShortestPause = 0.05f;
    const float Hurry = 0.85f;

    readonly PointerEvent press = new();
    float pause;
    float left;
    bool isHeld;

    /// <summary>Clicks made by holding; once there were some, letting go is none.</summary>
    public int Count { get; private set; }

    public void OnPointerDown(PointerEvent pointer)
    {
        (isHeld, left, pause, Count) = (true, FirstPause, LongestPause, 0);
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        isHeld = false;
        if (Count > 0)
            (Node as UiButtonBase)?.IgnoreRelease();
    }

    protected override void OnDisable() => isHeld = false;

    protected override void OnUpdate()
    {
        if (!isHeld || (left -= Host.Current.Clock.UnscaledDelta) > 0)
            return;
        if (Node is not UiButtonBase { RespondsToInteraction: true } button)
        {
            isHeld = false;
            return;
        }
        left += pause;
        pause = Math.Max(ShortestPause, pause * Hurry);
        Count++;
        button.OnPointerClick(press);
    }
}
