/*
 * Shows the progress in the current sequence, such as 2 / 5, and answers guesses on the spot where
 * the block is. Changes of the next step move the count on, while right and wrong guesses bring
 * the flash and the floating signs.
 */
using Tormel.Game.Base.Ui.Effects;

namespace Tormel.Game.Features.Challenges.Memory;

/// <summary>How many blocks of the sequence were remembered. What the player taps answers with its number, a tick or a cross.</summary>
sealed class MemoryCounter
    : Plate,
        IAnyNextMemoryStepListener,
        IAnyCorrectMemoryGuessListener,
        IAnyWrongMemoryGuessListener
{
    const float FlashTime = 1;

    Timeline? flash;
    /// <summary>
    /// Length of the sequence, taken from its highest number; 0 until the first one is laid out.
    /// </summary>
    int count;

    static GameContext Game => Contexts.sharedInstance.game;

    public MemoryCounter()
        : base("cards")
    {
        Scope.Listen<IAnyNextMemoryStepListener>(this);
        Scope.Listen<IAnyCorrectMemoryGuessListener>(this);
        Scope.Listen<IAnyWrongMemoryGuessListener>(this);
        Show(0);
    }

    public void OnAnyNextMemoryStep(GameEntity entity, int value)
    {
        // A next step of 3 means that 2 are done. At 1 a new sequence has just been laid out, and
        // -1, which asks for one, changes nothing here.
        if (value > 1)
        {
            Show(value - 1);
            Jump();
        }
        else if (value == 1)
        {
            count = Game.GetGroup(GameMatcher.MemoryStep)
                .Max(static block => block.memoryStep.Value);
            // The last sequence is praised first.
            if (flash is not { IsRunning: true })
                Show(0);
        }
    }

    public void OnAnyCorrectMemoryGuess(GameEntity entity)
    {
        // This relies on Accept having moved the step on already: if 4 is next, 3 was tapped.
        // After the last number the step is back at -1 or 1, so the result isn't above 0 and the
        // whole sequence is praised.
        var step = Game.nextMemoryStep.Value - 1;
        if (step > 0)
        {
            FloatingText.Show($"{step}", PlaceOf(entity));
            return;
        }
        Show(count);
        Flash(Tones.Mint).OnComplete(() => Show(0));
        FloatingText.Show(new DoneMark(110), PlaceOf(entity));
    }

    public void OnAnyWrongMemoryGuess(GameEntity entity)
    {
        Flash(Tones.Warning);
        FloatingText.Show(Kit.Icon("close", 110, Tones.Coral), PlaceOf(entity));
    }

    void Show(int done)
    {
        Label.Tone = Tones.Ink;
        Label.LocalizeTextKey = $"{done} / {count}";
    }

    Timeline Flash(Tone tone)
    {
        Jump();
        Label.Tone = tone;
        flash?.Stop();
        return flash = Timeline.In(Scope).Wait(FlashTime);
    }

    static Vector2 PlaceOf(GameEntity block)
    {
        // Without a view or a camera the sign appears at the zero point.
        if (!block.hasView || Host.Current.Scene.MainCamera is not { } camera)
            return default;
        var point = camera.WorldToScreen(block.view.Value.Node.Position);
        return new(point.X, point.Y);
    }
}
