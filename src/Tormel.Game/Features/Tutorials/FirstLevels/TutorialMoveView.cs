using SkiaSharp;
using Tormel.Game.Base.Ui.Fingers;
using Tormel.Game.Blocks.Camera;
using Tormel.Game.Blocks.Taps;

namespace Tormel.Game.Features.Tutorials.FirstLevels;

/// <summary>A pressed finger that draws a figure of eight: hold and drag, and the pile turns.</summary>
[ViewAsset("InfinityLoopCanvas")]
public sealed class TutorialMoveView : UiView
{
    const float Seconds = 2.6f;
    const float FadeSeconds = 0.4f;

    /// <summary>The blocks come first.</summary>
    const float StartSeconds = 0.8f;

    readonly Track box = new();
    readonly TappingFinger child = new();

    /// <summary>In place of the drawing for who plays without a mouse.</summary>
    readonly Panel keys = new(Kit.Copy(Localization.KeyTurnHintKeys))
    {
        Padding = new(40, 24, 40, 24),
    };

    protected override void Make()
    {
        Root.CatchesPointer = false;
        Root.Put(
            box.Sized(470, 170).At(new(0.5f, 0), y: 530),
            keys.Shown(false).At(new(0.5f, 0), y: 420)
        );
        box.Put(child.At(new(0.5f)));
    }

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        box.Alpha = child.Alpha = 0;
        Scope.After(StartSeconds, Begin);
    }

    /// <summary>Whoever clicks a block that waits for the pile to be turned is shown once more how that goes.</summary>
    protected override void OnUpdate()
    {
        var isClick =
            LevelKeys.Tap
            || Host.Current.Pointer.Up
                && !Host.Current.Interface.IsPointerOver
                && !Contexts.game.isCameraRotated;
        if (!isClick || !BlockInteraction.IsLearningToTurn(Contexts.game))
            return;
        Sounds.Play(Sound.BlockBump, 0.5f);
        Timeline
            .In(Scope)
            .Then(Tweens.PunchScale(BlockAim.ByKeys ? keys : box, new(0.25f, 0.25f, 0), 0.4f, 3));
    }

    void Begin()
    {
        Timeline
            .In(Scope)
            .Then(Tweens.Alpha(box, 1, FadeSeconds))
            .Then(Tweens.Alpha(child, 1, FadeSeconds))
            .At(FadeSeconds, child.Press);
        Timeline.In(Scope).Then(Tweens.Float(0, 1, Seconds, Place).By(Ease.Linear)).Loop();
    }

    void Place(float t)
    {
        child.AnchoredPosition = box.PointAt(t);
        keys.Active = BlockAim.ByKeys;
        box.Active = !BlockAim.ByKeys;
    }

    /// <summary>The way of the finger, over and over.</summary>
    sealed class Track : Element
    {
        const int Parts = 96;

        protected override float Bleed => 60;

        /// <summary>From its middle, y up; one round from 0 to 1.</summary>
        public Vector2 PointAt(float t) =>
            new(
                MathF.Cos(t * MathF.Tau) * Size.X * 0.5f,
                MathF.Sin(t * 2 * MathF.Tau) * Size.Y * 0.5f
            );

        protected override void Draw(SKCanvas canvas)
        {
            using var path = new SKPathBuilder();
            for (var i = 0; i <= Parts; i++)
            {
                var point = PointAt(i / (float)Parts);
                var (x, y) = (Size.X / 2 + point.X, Size.Y / 2 - point.Y);
                if (i == 0)
                    path.MoveTo(x, y);
                else
                    path.LineTo(x, y);
            }
            using var line = path.Detach();
            canvas.DrawPath(line, Paints.Line(Color.Hex(0x2B1F86, 0.35f), 34));
            canvas.DrawPath(line, Paints.Line(Color.White.WithAlpha(0.9f), 18));
        }
    }
}
