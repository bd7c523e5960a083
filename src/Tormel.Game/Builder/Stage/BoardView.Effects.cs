using Tormel.Game.Base.Ui.Effects;
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Camera;
using Tormel.Game.Builder.Crates;
using Tormel.Game.Builder.Effects;

namespace Tormel.Game.Builder.Stage;

// What the rules ask it to show for a moment.
public sealed partial class BoardView
{
    public void Flash(BrisquellEntity thing)
    {
        if (things.TryGetValue(thing, out var view))
            view.Flash();
    }

    public void Meet(BrisquellEntity thing)
    {
        if (things.TryGetValue(thing, out var view))
            view.Meet();
    }

    public void Linger(BrisquellEntity thing, float seconds)
    {
        if (things.TryGetValue(thing, out var view))
            view.Linger(seconds);
    }

    public void Sparkle(BrisquellEntity thing, bool isYellow)
    {
        if (things.TryGetValue(thing, out var view))
            view.Sparkle(isYellow);
    }

    public void Play(string effect, Vector3 place)
    {
        if (!builder.hasLoadedBoard)
            return;
        if (effect is BoardEffects.Confetti or BoardEffects.Fanfare)
            Shake(place);
        Burst.Play(
            effect == BoardEffects.Dust ? dust : effects,
            effect,
            new Vector2(place.X, place.Y) * BoardCamera.PixelsPerUnit(builder)
        );
    }

    /// <summary>The neighbours feel that something has happened beside them.</summary>
    void Shake(Vector3 place)
    {
        foreach (var (_, view) in things)
            if (view.IsBeside(place))
                view.Nudge();
    }

    public void Earn(string amount, Vector3 place)
    {
        if (builder.hasLoadedBoard)
            Earning.Show(
                effects,
                amount,
                new Vector2(place.X, place.Y + GridService.GridElementSize * 0.6f)
                    * BoardCamera.PixelsPerUnit(builder)
            );
    }

    public void Spend(int amount) =>
        FloatingText.Show(
            "-" + Kit.Grouped(amount),
            SpawnButton.Area.Center + new Vector2(0, SpawnButton.Area.Height / 2)
        );

    public void Say(string text) =>
        FloatingText.Show(text, new(Screen.ColumnWidth / 2, Screen.ColumnHeight * 0.42f));
}
