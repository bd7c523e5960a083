using SkiaSharp;

namespace Tormel.Game.Features.Challenges.Playing;

/// <summary>Covers everything while one level takes the place of another, and clears up by itself.</summary>
sealed class ChallengeFadeView : UiView
{
    public const float FadeTime = 0.3f;

    /// <summary>Meanwhile the dock goes and the new level comes.</summary>
    const float Covered = 0.2f;

    protected override void Make()
    {
        var cover = new Cover { CatchesPointer = true };
        cover.Fill();
        Root.Put(cover);
    }

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        Node.SetParent(CanvasView.RootOf(CanvasLayer.Foreground), keepWorld: false);
        Root.Alpha = 0;
        Fade(1).OnComplete(() => entity.isDestroyed = true);
    }

    /// <summary>The cover outlives its entity: another challenge may be chosen while it lifts.</summary>
    public override void OnDestroyed(GameEntity entity)
    {
        Unlink();
        var motion = Timeline.In(Host.Current.Scope);
        motion.Unscaled = true;
        motion.Wait(Covered).Then(Tweens.Alpha(Root, 0, FadeTime)).OnComplete(Node.Destroy);
    }

    Timeline Fade(float alpha)
    {
        var motion = Timeline.In(Scope);
        motion.Unscaled = true;
        return motion.Then(Tweens.Alpha(Root, alpha, FadeTime));
    }

    sealed class Cover() : Element("cover")
    {
        /// <summary>The window may be wider than the column.</summary>
        protected override float Bleed => 4000;

        protected override void Draw(SKCanvas canvas) =>
            canvas.FillBox(
                Shapes.Box(0, 0, Size.X, Size.Y).Inset(-Bleed),
                0,
                Configs.Theme.Violet.Top,
                Configs.Theme.Violet.Lip
            );
    }
}
