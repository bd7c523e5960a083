namespace Tormel.Game.Features.Modes.Endless.LayerClear;

/// <summary>A ring that fills with every cleared block. Once it is full, a press has the top layer fly off.</summary>
sealed class LayerClearProgressButton : UiButton, IAnyEndlessLayerClearProgressListener
{
    const float FillTime = 0.3f;
    const float EmptyTime = 1;
    static readonly Vector3 jump = new(0.1f, 0.1f, 0);

    readonly Scope scope = Host.Current.Scope.Child("layer clear");
    readonly ProgressRing ring;
    readonly UiIcon icon;
    readonly UiPulse pulse;

    static GameContext Game => Contexts.sharedInstance.game;

    public LayerClearProgressButton(string icon)
        : this(Kit.Icon(icon, 66)) { }

    LayerClearProgressButton(UiIcon icon)
        : this(new ProgressRing(118, 0, icon.At(new(0.5f))), icon) { }

    LayerClearProgressButton(ProgressRing ring, UiIcon icon)
        : base(ring)
    {
        (this.ring, this.icon) = (ring, icon);
        Inset = 0;
        pulse = Face.Add(new UiPulse());
        WhyNot = static () =>
            Game.isEndlessLayerClearRequested
                ? null
                : Localization.Current.EndlessLayerClearCharging;
        AddClickListener(_ => Clear());
        SetAvailable(false);
        scope.Listen<IAnyEndlessLayerClearProgressListener>(this);
    }

    public void OnAnyEndlessLayerClearProgress(GameEntity entity, float value)
    {
        if (Game.isEndlessLayerClearRequested)
            return;
        ring.FillTo(value, FillTime);
        var isFull = value >= 1;
        if (isFull == IsInteractable)
            return;
        SetAvailable(isFull);
        if (!isFull)
            return;
        Sounds.Play(Sound.GoalComplete);
        Jump();
    }

    void Clear()
    {
        if (!LayerClearFeature.Request())
            return;
        Jump();
        ring.FillTo(0, EmptyTime);
        SetAvailable(false);
    }

    void SetAvailable(bool isAvailable)
    {
        IsInteractable = isAvailable;
        Style = isAvailable ? UiButtonStyle.Sun : UiButtonStyle.Light;
        icon.Tone = isAvailable ? Tones.Ink : Tones.Mute;
        // On yellow violet would be lost.
        ring.Tone = isAvailable ? static (theme, _) => theme.Sun.Text : Tones.Violet;
        pulse.Toggle(isAvailable);
    }

    void Jump() => Timeline.In(scope).Then(Tweens.PunchScale(this, jump, 0.5f, 7));

    protected override void Destroyed()
    {
        base.Destroyed();
        scope.End();
    }
}
