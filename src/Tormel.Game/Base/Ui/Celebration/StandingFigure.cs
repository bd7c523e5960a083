using SkiaSharp;

namespace Tormel.Game.Base.Ui.Celebration;

/// <summary>A toy that stands on the edge of something and breathes.</summary>
public class StandingFigure : Element
{
    /// <summary>Where its feet are, as a share of the picture's height.</summary>
    public const float Feet = 0.203f;

    protected Picture Toy { get; }

    public StandingFigure(string picture, float size = 600)
        : base("figure")
    {
        SizeDelta = new(size);
        Toy = new Picture(picture) { SizeDelta = new(size) }
            .PivotAt(0.5f, Feet)
            .At(new(0.5f, Feet));
        Toy.Add(new Breathing());
        this.Put(Toy);
    }

    /// <summary>Its shadow stays on the ground, and so does whatever else moves the whole figure.</summary>
    public void Jump() =>
        Timeline
            .In(Host.Current.Scope)
            .Then(Tweens.PunchPosition(Toy, new(0, 60, 0), 0.5f, 4, 0))
            .Unscaled = true;

    protected override void Draw(SKCanvas canvas)
    {
        canvas.Translate(Size.X / 2, Size.Y * (1 - Feet));
        canvas.Scale(1, 0.13f);
        canvas.Glow(default, Size.X * 0.28f, Configs.Theme.Shadow.WithAlpha(0.4f));
    }

    sealed class Breathing : UiAnimation
    {
        protected override float Pause => 0;

        protected override void Build(Timeline round, RestPose rest) =>
            round
                .Then(ScaleTo(rest.Scale * new Vector3(1.015f, 0.97f, 1)))
                .Then(ScaleTo(rest.Scale));

        Tween ScaleTo(Vector3 scale) => Tweens.Scale(Node, scale, 0.9f).By(Ease.InOutSine);
    }
}
