/*
 * Shows notifications as cards, one at a time. Show puts each into the static waiting list and
 * opens the first if no card is up. The constructor builds the card and starts its timeline, which
 * ends in GoAway after the reading time, a click or Dismiss. GoAway slides the card out, destroys
 * it and only then calls ShowNext, so shown stays set until the screen is free.
 */
namespace Tormel.Game.Base.Notifications;

/// <summary>A card that slides in from the top, says something and goes. A click sends it away at once.</summary>
sealed class NotificationNote : Panel, IPointerClick
{
    const float MoveSeconds = 0.35f;
    const float ReadingSeconds = 5;

    static readonly Vector3 place = new(0, -40, 0);
    static readonly Vector3 outside = new(0, 320, 0);
    /// <summary>
    /// Oldest first; the one on the screen is no longer in here.
    /// </summary>
    static readonly List<GameNotification> waiting = [];
    static NotificationNote? shown;

    readonly GameNotification notification;
    readonly Scope scope = Host.Current.Scope.Child("note");
    readonly Timeline motion;

    static NotificationNote() =>
        Statics.OnReset(static () =>
        {
            waiting.Clear();
            shown = null;
        });

    NotificationNote(GameNotification notification)
    {
        this.notification = notification;
        CatchesPointer = true;
        (Across, Padding) = (Align.Stretch, new(36, 28, 40, 28));
        var texts = Kit.Column(
            Kit.Text(notification.Title, new(44, FontWeight.Black, Tones.Ink)),
            Line(notification.Subtitle),
            Line(notification.Body)
        );
        (texts.Across, texts.Spacing) = (Align.Stretch, 6);
        this.Put(Kit.Row(Kit.Icon("bell", 76, Tones.Accent), texts.Growing()));
        CanvasView.RootOf(CanvasLayer.Foreground).Put(this.Wide(900).At(new(0.5f, 1)));
        this.PivotAt(0.5f, 1);
        LocalOffset = outside;
        // Left alone, a card takes 0.35 s in, 5 s to read and 0.35 s out, so the next one starts
        // after about 5.7 s.
        motion = Timeline
            .In(scope)
            .Then(Tweens.Offset(this, place, MoveSeconds).By(Ease.OutBack))
            .Wait(ReadingSeconds)
            .OnComplete(GoAway);
        motion.Unscaled = true;
        Sounds.Play(Sound.Popup);
    }

    /// <summary>One after the other.</summary>
    public static void Show(GameNotification notification)
    {
        waiting.Add(notification);
        if (shown == null)
            ShowNext();
    }

    /// <summary>Sends away what is no news any more, and shows none of it later.</summary>
    public static void Dismiss(Predicate<GameNotification> isOld)
    {
        // The row is cleared first, so that ShowNext can't bring up an old note once the card has
        // gone.
        waiting.RemoveAll(isOld);
        if (shown is { IsInteractive: true } note && isOld(note.notification))
            note.motion.Stop(complete: true);
    }

    public void OnPointerClick(PointerEvent pointer) => motion.Stop(complete: true);

    static void ShowNext()
    {
        // With nothing waiting this stays null, and the next Show opens its card directly.
        shown = null;
        if (waiting.Count == 0)
            return;
        var next = waiting[0];
        waiting.RemoveAt(0);
        shown = new NotificationNote(next);
    }

    static UiLabel Line(string text)
    {
        var line = Kit.Text(text, UiLabelStyle.Caption);
        line.Wraps = true;
        return line.Shown(text.Length > 0);
    }

    void GoAway()
    {
        // Dismiss passes over a card that is already leaving.
        IsInteractive = false;
        var leaving = Timeline.In(scope).Then(Tweens.Offset(this, outside, MoveSeconds));
        leaving.Unscaled = true;
        leaving.OnComplete(() =>
        {
            Destroy();
            ShowNext();
        });
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        // Both timelines run in this scope and end with the card.
        scope.End();
    }
}
