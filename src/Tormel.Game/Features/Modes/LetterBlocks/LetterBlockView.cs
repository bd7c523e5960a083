/*
 * Shows a letter block and colours it by the answer it was part of. The answer is kept in a field
 * because UpdateBlocks sets up the body afresh and then calls Dress, which must find the colour
 * again. ShowRight, ShowWrong and Leave all go through Answer, which stores the colour and
 * repaints.
 */
using Tormel.Game.Features.Modes.Framework.Visuals;

namespace Tormel.Game.Features.Modes.LetterBlocks;

/// <summary>White with a violet rim, and its letter on every side, upright for the player.</summary>
[ViewAsset("LetterBlock")]
sealed class LetterBlockView : DressedBlockView, ILetterBlockLetterListener
{
    const float LeaveSeconds = 0.8f;
    const float WrongSeconds = 0.5f;

    static readonly Color rim = Color.Hex(0x7B57F5);
    static readonly Color right = Color.Hex(0x12B886);
    static readonly Color wrong = Color.Hex(0xFF5550);

    Color? answer;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        // Cleared before linking, so that no repaint for the new entity shows an earlier answer.
        answer = null;
        base.Link(contexts, entity);
        Scope.Listen<ILetterBlockLetterListener>(this, entity);
    }

    protected override void Dress()
    {
        (Body.Rim, Body.ArrowColor) = (0.125f, rim);
        if (LinkedEntity.hasLetterBlockLetter)
            Body.Sign = new($"{LinkedEntity.letterBlockLetter.Value}", Ink, 0.58f);
        if (answer is not { } color)
            return;
        (Body.Color, Body.ArrowColor) = (color, color);
        // Counts on a sign being there, so a block needs its letter before its answer.
        Body.Sign = Body.Sign! with { Color = Color.White };
    }

    public void OnLetterBlockLetter(GameEntity entity, char value) => UpdateBlocks();

    public void ShowRight()
    {
        Answer(right);
        Punch(LeaveSeconds);
    }

    public void ShowWrong()
    {
        Answer(wrong);
        // The plain look returns after half a second; ShowRight schedules no such return.
        Scope.After(WrongSeconds, () => Answer(null), slot: "answer");
    }

    /// <summary>Its word is finished.</summary>
    public void Leave()
    {
        Answer(right);
        Vanish(LeaveSeconds, Ease.InBack);
    }

    void Answer(Color? color)
    {
        answer = color;
        UpdateBlocks();
    }
}
