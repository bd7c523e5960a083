/*
 * Shows one challenge within an opened group. Of picks between a closed card, with the reason why
 * it can't be played, and a full card with picture, texts, reward and button. HeightOf makes the
 * same choice for the column that lays the cards out, so both must go on using the same test.
 */
using SkiaSharp;
using Tormel.Game.Features.Challenges.Levels;
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.Challenges.Choosing;

/// <summary>One challenge of a group: its pile, what it takes, what it pays, and the button to play it.</summary>
sealed class ChallengeCard : Row, IGround
{
    const float OpenHeight = 198;
    const float ClosedHeight = 160;

    const float Lip = 10;
    const float Radius = 52;

    public static float HeightOf(GameEntity challenge) =>
        ChallengeLook.StateOf(challenge) == ChallengeState.Unavailable ? ClosedHeight : OpenHeight;

    /// <param name="isNext">The one to play now.</param>
    public static Element Of(GameEntity challenge, bool isNext) =>
        ChallengeLook.StateOf(challenge) == ChallengeState.Unavailable
            ? new ClosedCard(ChallengeLook.NameOf(challenge), ChallengeLook.ReasonOf(challenge))
            : new ChallengeCard(challenge, isNext);

    public Color Ink => Configs.Theme.Ink;
    public Color Ink2 => Configs.Theme.Ink2;

    ChallengeCard(GameEntity challenge, bool isNext)
    {
        SizeDelta = new(0, OpenHeight);
        Padding = new(24, 22, 28, 22);
        Spacing = 26;
        var isDone = ChallengeLook.StateOf(challenge) == ChallengeState.Completed;
        var name = Row(CardTitle(ChallengeLook.NameOf(challenge)));
        // Done is marked twice, beside the name and on the picture.
        if (isDone)
            name.Put(new DoneMark(48));
        // The texts take the width that the picture and the 330 wide button leave.
        var texts = Column(
            name,
            Caption(ChallengeLook.GoalOf(challenge)),
            ChallengeLook.RewardOf(challenge, 36)
        );
        texts.Across = Align.Start;
        texts.Spacing = 10;
        this.Put(
            new PictureTile(ChallengeLook.PictureOf(challenge), isDone),
            texts.Growing(),
            ChallengeLook.ButtonFor(challenge, 38, isNext).Sized(330, 112)
        );
    }

    protected override float Bleed => 70;

    protected override void Draw(SKCanvas canvas)
    {
        // Painted from back to front: shade, lip, surface. The lip reaches 10 below the box, and
        // the surface then covers all of it but that strip.
        var box = Shapes.Box(0, 0, Size.X, Size.Y);
        Shades.Panel(canvas, box, Radius, 0.5f);
        canvas.FillBox(box with { Bottom = Size.Y + Lip }, Radius, Configs.Theme.Lip);
        canvas.FillBox(box, Radius, Configs.Theme.Surface);
    }
}
