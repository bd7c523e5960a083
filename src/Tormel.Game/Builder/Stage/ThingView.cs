using SkiaSharp;
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Camera;
using Tormel.Game.Builder.Effects;

namespace Tormel.Game.Builder.Stage;

/// <summary>A thing on the board: the photograph of a toy that stands on its cell.</summary>
sealed class ThingView : Element, IAnimatedActivationListener
{
    /// <summary>Where the toy's foot is, as a share of its picture's height.</summary>
    const float Foot = 0.28f;

    /// <summary>So many cells of the board are as wide as one of the toy.</summary>
    const float Unit = 0.9f;
    const float FlashTime = 0.45f;

    /// <summary>How far above its place a held thing is, in cells: the finger doesn't hide it.</summary>
    const float Lift = 0.37f;

    readonly BrisquellContext builder;
    readonly IDisposable listening;
    readonly int life;
    readonly Vector2Int size;
    readonly Sound sound;
    readonly bool isCrate;
    readonly double appearsAt;

    /// <summary>The picture of what it may become, until somebody has asked for it.</summary>
    string? next;
    Badge? workers;
    UpgradeMark? upgrade;
    UiIcon? price;
    DoneMark? tick;
    Glitter? glitter;
    float flash;
    float lift;
    Vector3 seenAt;
    bool isHeld;
    double lingersUntil;
    Timeline? motion;

    public BrisquellEntity Thing { get; }

    public Picture Toy { get; }

    public StackCounter Counter { get; }

    /// <summary>The wonder counts on it: it carries a tick.</summary>
    public bool IsWished
    {
        set
        {
            if (value == (tick != null))
                return;
            tick?.Destroy();
            tick = null;
            if (value)
                this.Put((tick = new DoneMark(46, hasRim: true)).At(new(0.29f, 0.3f)));
        }
    }

    /// <summary>Things lower on the screen hide those behind them.</summary>
    public float Depth { get; private set; }

    /// <summary>It flies or is held, and is over everything that stands.</summary>
    public bool IsUp { get; private set; }

    public bool IsOver => !Thing.IsStill(life);

    /// <summary>The thing has gone, but what it waits for hasn't arrived yet.</summary>
    public bool IsLingering => lingersUntil > Now;

    public double SecondsLeft => lingersUntil - Now;

    protected override float Bleed => 60;

    static double Now => Host.Current.Clock.Time;

    /// <param name="delay">Seconds until it is seen.</param>
    public ThingView(BrisquellContext builder, BrisquellEntity thing, Scope scope, double delay)
        : base(thing.objectId.Value)
    {
        this.builder = builder;
        (Thing, life, appearsAt) = (thing, thing.creationIndex, Now + delay);
        var config = builder.configMap.BoardObjectConfigs[thing.objectId.Value];
        (size, sound) = (config.Size, config.ActivationAudio);
        isCrate = builder.configMap.IsResourceNode(config.Id);
        var cells = 2 * Math.Max(size.X, size.Y) * Unit;
        Toy = new Picture(config.Picture);
        Toy.Fill();
        // The flash is drawn over it.
        Toy.IsBehind = true;
        this.Put(Toy);
        if (builder.configMap.MergeConfigs.TryGetValue(config.Id, out var merge))
            next = builder.configMap.BoardObjectConfigs[merge.EvolutionId].Picture;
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
        if (isHeld != Thing.isDraggedBoardObject)
            Hold(!isHeld);
        if (IsUp != Thing.isFlying)
        {
            IsUp = Thing.isFlying;
            if (!IsUp && Active)
                Land();
        }
        var cell = BoardCamera.PixelsPerCell(builder);
        var place = Thing.brisquellPosition3.Value;
        (seenAt, Depth) = (place, place.Y);
        // A bit below the middle of its cell, so that it stands on it and not in it.
        var at = new Vector2(place.X, place.Y) * cell / GridService.GridElementSize;
        at += new Vector2((size.X - 1) / 2f, (size.Y - 1) / 2f * 0.6f - 0.06f) * cell;
        if (isCrate && place.Y < -GridService.GridElementSize / 2)
            at.Y -= 0.2f * cell;
        AnchoredPosition = at + new Vector2(0, lift * cell);
        Show(!Thing.isObscured && appearsAt <= Now);
        AskForNext();
        Counter.Follow(Contexts.sharedInstance, Thing, at, cell);
        ShowWorkers();
        ShowUpgrade();
        ShowPrice();
        Fade();
    }

    /// <summary>
    /// What it may become has to be there in the moment in which the stack is full. Pictures are made one after another, and
    /// those of what the player sees come first.
    /// </summary>
    void AskForNext()
    {
        var sprites = Host.Current.Interface.Sprites;
        if (next == null || !Active || sprites.IsComing(Toy.Sprite))
            return;
        sprites.Find(next);
        next = null;
    }

    public bool StandsAt(Vector3 place) => Vector3.DistanceSquared(place, seenAt) < 1;

    public bool IsBeside(Vector3 place)
    {
        var distance = Vector3.Distance(place, seenAt) / GridService.GridElementSize;
        return distance is > 0.5f and < 1.5f;
    }

    /// <summary>It stays as it is for a moment, although its thing has become another.</summary>
    public void Linger(float seconds)
    {
        lingersUntil = Now + seconds;
        Counter.Follow(
            Contexts.sharedInstance,
            Thing,
            AnchoredPosition,
            BoardCamera.PixelsPerCell(builder)
        );
    }

    void Fade()
    {
        if (flash <= 0)
            return;
        flash -= Host.Current.Clock.UnscaledDelta / FlashTime;
        Redraw();
    }

    /// <summary>Houses that were made of others have more people in them.</summary>
    void ShowWorkers()
    {
        var level = Thing is { hasWorkerLevel: true, hasIdleTimer: true }
            ? Thing.workerLevel.Value
            : 0;
        if (level < 1 || workers?.Text == Kit.Grouped(level))
            return;
        workers?.Destroy();
        workers = new Badge(Kit.Grouped(level), 46) { Tone = Tones.Violet };
        this.Put(workers.At(new(0.26f, 0.5f)));
    }

    /// <summary>Its next level can be paid.</summary>
    void ShowUpgrade()
    {
        var isOffered = Thing is { isAffordable: true, hasDupe: false };
        if (isOffered == (upgrade != null))
            return;
        upgrade?.Destroy();
        upgrade = null;
        if (isOffered)
            this.Put((upgrade = new UpgradeMark()).At(new(0.74f, 0.5f)));
    }

    /// <summary>A copy that nobody has bought yet isn't the player's: it is pale and carries a gem.</summary>
    void ShowPrice()
    {
        if (Thing.hasDupe == (price != null))
            return;
        price?.Destroy();
        price = null;
        Toy.Alpha = 1;
        if (!Thing.hasDupe)
            return;
        Toy.Alpha = 0.5f;
        this.Put((price = Kit.Icon("gem", 64)).At(new(0.74f, 0.5f)));
    }

    void Show(bool isSeen)
    {
        if (Active == isSeen)
            return;
        Active = isSeen;
        if (!isSeen || Thing.isFlying)
            return;
        LocalScale = new(0.3f, 0.3f, 1);
        Swell(1, 0.35f, Ease.OutBack);
        Flash();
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
        glitter?.Destroy();
        // A note higher with each one in the stack.
        var below = !isCrate && Thing.hasStackSize ? Thing.stackSize.Value - 1 : 0;
        Sounds.Play(sound, pitch: Sounds.Climb(Math.Max(0, below)));
        if (isCrate)
            Squash(0.12f);
        else
            Pop(1 + 0.4f / ((Vector2)size).Length());
    }

    /// <summary>Something has arrived at it.</summary>
    public void Meet()
    {
        // What has just appeared is still growing.
        if (!Active || appearsAt > Now - 0.1)
            return;
        Flash();
        Squash(0.14f);
    }

    /// <summary>The ground has shaken.</summary>
    public void Nudge()
    {
        if (Active && !IsUp)
            Squash(0.05f);
    }

    void Hold(bool isTaken)
    {
        isHeld = isTaken;
        if (isTaken)
            glitter?.Destroy();
        var timeline = isTaken ? Swell(1.12f, 0.12f, Ease.OutBack) : Swell(1, 0.14f, Ease.InQuad);
        timeline.With(
            Tweens
                .Float(lift, isTaken ? Lift : 0, isTaken ? 0.12f : 0.14f, now => lift = now)
                .By(isTaken ? Ease.OutBack : Ease.InQuad)
        );
    }

    void Land()
    {
        lift = 0;
        Squash(0.14f);
        BoardEffects.Play(BoardEffects.Dust, Thing.brisquellPosition3.Value);
    }

    void Pop(float to)
    {
        var timeline = Begin();
        timeline.Then(Tweens.Scale(this, new Vector3(to, to, 1), 0.1f));
        timeline.Wait(0.1f).Then(Tweens.Scale(this, Vector3.One, 0.1f));
    }

    /// <summary>Flat and broad, then itself again.</summary>
    void Squash(float by)
    {
        var timeline = Begin();
        timeline.Then(Tweens.Scale(this, new Vector3(1 + by, 1 - by, 1), 0.06f));
        timeline.Then(Tweens.Scale(this, Vector3.One, 0.22f).By(Ease.OutBack));
    }

    Timeline Swell(float to, float seconds, EaseFunction ease) =>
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
        // Bright, and soon only a shimmer.
        var strength = Math.Clamp(flash, 0, 1);
        using var white = SKColorFilter.CreateBlendMode(SKColors.White, SKBlendMode.SrcIn);
        using var paint = new SKPaint { ColorFilter = white };
        paint.Color = SKColors.White.WithAlpha((byte)(230 * strength * strength));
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
