using SkiaSharp;
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Camera;

namespace Tormel.Game.Builder.Stage;

/// <summary>A thing on the board: the photograph of a toy that stands on its cell.</summary>
sealed class ThingView : Element, IAnimatedActivationListener
{
    /// <summary>Where the toy's foot is, as a share of its picture's height.</summary>
    const float Foot = 0.28f;

    /// <summary>So many cells of the board are as wide as one of the toy.</summary>
    const float Unit = 0.9f;
    const float FlashTime = 0.45f;

    readonly BrisquellContext builder;
    readonly IDisposable listening;
    readonly int life;
    readonly Vector2Int size;
    readonly Sound sound;
    readonly bool isCrate;
    Glitter? glitter;
    float flash;
    Timeline? motion;

    public BrisquellEntity Thing { get; }

    public Picture Toy { get; }

    public StackCounter Counter { get; }

    /// <summary>Things lower on the screen hide those behind them.</summary>
    public float Depth { get; private set; }

    /// <summary>It flies or is held, and is over everything that stands.</summary>
    public bool IsUp { get; private set; }

    public bool IsOver => !Thing.IsStill(life);

    protected override float Bleed => 60;

    public ThingView(BrisquellContext builder, BrisquellEntity thing, Scope scope)
        : base(thing.objectId.Value)
    {
        this.builder = builder;
        (Thing, life) = (thing, thing.creationIndex);
        var config = builder.configMap.BoardObjectConfigs[thing.objectId.Value];
        (size, sound) = (config.Size, config.ActivationAudio);
        isCrate = builder.configMap.IsResourceNode(config.Id);
        var cells = 2 * Math.Max(size.X, size.Y) * Unit;
        Toy = new Picture("builder/" + config.AssetPath);
        Toy.Fill();
        // The flash is drawn over it.
        Toy.IsBehind = true;
        this.Put(Toy);
        Pivot = new(0.5f, Foot);
        Anchor = Vector2.Zero;
        SizeDelta = new(cells * BoardCamera.PixelsPerCell(builder));
        Counter = new StackCounter();
        listening = scope.Listen<IAnimatedActivationListener>(this, thing);
        Active = false;
    }

    /// <summary>Follows the thing.</summary>
    public void Refresh()
    {
        var cell = BoardCamera.PixelsPerCell(builder);
        var place = Thing.brisquellPosition3.Value;
        var isHeld = Thing.isDraggedBoardObject;
        if (IsUp != Thing.isFlying)
        {
            IsUp = Thing.isFlying;
            if (isHeld)
                glitter?.Destroy();
            if (isHeld)
                Swell(1.12f, 0.12f, Ease.OutBack);
            else if (!IsUp)
                Swell(1, 0.14f, Ease.InQuad);
        }
        Depth = place.Y;
        // A bit below the middle of its cell, so that it stands on it and not in it.
        var at = new Vector2(place.X, place.Y) * cell / GridService.GridElementSize;
        at += new Vector2((size.X - 1) / 2f, (size.Y - 1) / 2f * 0.6f - 0.06f) * cell;
        if (isCrate && place.Y < -GridService.GridElementSize / 2)
            at.Y -= 0.2f * cell;
        if (isHeld)
            at.Y += 0.37f * cell;
        AnchoredPosition = at;
        Show(!Thing.isObscured);
        Counter.Follow(builder, Thing, at, cell);
        if (flash <= 0)
            return;
        flash -= Host.Current.Clock.UnscaledDelta / FlashTime;
        Redraw();
    }

    void Show(bool isSeen)
    {
        if (Active == isSeen)
            return;
        Active = isSeen;
        if (!isSeen)
            return;
        if (!Thing.isFlying)
        {
            LocalScale = new(0.3f, 0.3f, 1);
            Swell(1, 0.35f, Ease.OutBack);
        }
    }

    public void Flash() => flash = 1;

    /// <summary>Until somebody uses or moves the thing.</summary>
    public void Sparkle(bool isYellow)
    {
        glitter?.Destroy();
        this.Put(glitter = new Glitter(isYellow));
    }

    public void OnAnimatedActivation(BrisquellEntity entity)
    {
        Flash();
        glitter?.Destroy();
        Sounds.Play(sound);
        if (isCrate)
            Squash();
        else
            Pop(1 + 0.4f / ((Vector2)size).Length());
    }

    void Pop(float to)
    {
        var timeline = Begin();
        timeline.Then(Tweens.Scale(this, new Vector3(to, to, 1), 0.1f));
        timeline.Wait(0.1f).Then(Tweens.Scale(this, Vector3.One, 0.1f));
    }

    void Squash()
    {
        var timeline = Begin();
        timeline.Then(Tweens.Scale(this, new Vector3(1.08f, 0.9f, 1), 0.06f));
        timeline.Then(Tweens.Scale(this, Vector3.One, 0.22f).By(Ease.OutBack));
    }

    void Swell(float to, float seconds, EaseFunction ease) =>
        Begin().Then(Tweens.Scale(this, new Vector3(to, to, 1), seconds).By(ease));

    Timeline Begin()
    {
        motion?.Stop();
        return motion = Timeline.In(Host.Current.Scope);
    }

    /// <summary>The picture once more, all white.</summary>
    protected override void Draw(SKCanvas canvas)
    {
        if (flash <= 0 || Host.Current.Interface.Sprites.Find(Toy.Sprite) is not { } sprite)
            return;
        using var white = SKColorFilter.CreateBlendMode(SKColors.White, SKBlendMode.SrcIn);
        using var paint = new SKPaint { ColorFilter = white };
        paint.Color = SKColors.White.WithAlpha((byte)(230 * Math.Clamp(flash, 0, 1)));
        canvas.SaveLayer(paint);
        sprite.Draw(canvas, Shapes.Box(0, 0, Size.X, Size.Y), Color.White);
        canvas.Restore();
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        motion?.Stop();
        listening.Dispose();
        Counter.Destroy();
    }
}
