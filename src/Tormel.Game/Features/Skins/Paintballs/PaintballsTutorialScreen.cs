using Tormel.Game.Base.Ui.Fingers;
using Tormel.Game.Features.Tutorials.Overlays;

namespace Tormel.Game.Features.Skins.Paintballs;

/// <summary>Two steps for who is here for the first time: the building that is next, and how it gets its paint.</summary>
[ViewAsset(nameof(PaintballsTutorialScreen))]
public sealed class PaintballsTutorialScreen : ModalUiPopup
{
    SpeechBubble? bubble;
    TappingFinger? finger;
    Curtain curtain = null!;
    int step;

    protected override Sound OpeningSound => Sound.None;

    /// <summary>A press anywhere is all it takes.</summary>
    public override UiButtonBase? PlainAnswer => curtain;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        step = 0;
        curtain?.Destroy();
        curtain = new(GoOn);
        Root.Put(curtain);
        var point = entity.hasPaintballsTutorialPoint
            ? entity.paintballsTutorialPoint.Value
            : new(0.5f);
        Say(Localization.KeyPaintballsTutorialBuilding, point, above: AmountBubble.FullHeight);
    }

    void GoOn()
    {
        if (step++ == 0)
        {
            Say(
                Localization.KeyPaintballsTutorialHold,
                PaintballsScreen.ButtonPoint,
                above: PaintballsScreen.PaintButtonSize / 2
            );
            // The press that does what it says is no press on the lesson any more.
            curtain.Pressed = Finish;
        }
        else
            Finish();
    }

    void Finish()
    {
        if (Contexts.game.isPaintballsTutorialFinished)
            return;
        Contexts.game.isPaintballsTutorialFinished = true;
        Close();
    }

    /// <param name="point">In shares of the column.</param>
    /// <param name="above">How much over the point the words leave in sight.</param>
    void Say(string text, Vector2 point, float above)
    {
        bubble?.Destroy();
        finger?.Destroy();
        var words = bubble = new SpeechBubble(text);
        finger = new TappingFinger().At(point);
        finger.Add(new OverlayTutorialFingerView());
        curtain.Put(bubble, finger);
        var place = point * new Vector2(Screen.ColumnWidth, Screen.ColumnHeight);
        var about = new Rect(place.X - 40, place.Y - 40, 80, 40 + above);
        // Again and again: the popup still grows, and the window may become narrower.
        words.Add(new Refreshing(() => words.StandBeside(about)));
    }

    /// <summary>Takes every press, wherever in the window it is.</summary>
    sealed class Curtain : UiButtonBase
    {
        /// <summary>Hears of a press before it is let go.</summary>
        public Action? Pressed { get; set; }

        public Curtain(Action press)
            : base("curtain")
        {
            Fill();
            AddClickListener(_ => press());
        }

        public override void OnPointerDown(PointerEvent pointer)
        {
            base.OnPointerDown(pointer);
            Pressed?.Invoke();
        }

        protected override bool Contains(Vector2 point) => true;
    }
}
