using SkiaSharp;
using Tormel.Game.Features.Skins.Collection;
using Tormel.Game.Features.Skins.Pictures;

namespace Tormel.Game.Features.Skins.Selection;

/// <summary>
/// One skin in the skin screen. A press puts it on; while it is locked, the cells for its way of being won say what it
/// takes.
/// </summary>
class SkinSelectionBase
    : CardButton,
        ISkinUnlockedListener,
        ISkinUnlockedRemovedListener,
        ISkinSeenListener,
        ISkinSeenRemovedListener,
        IAnySkinSelectedListener
{
    const float Margin = 16;
    const float NameHeight = 70;

    readonly SkyTile tile;
    readonly DoneMark selected = new(60);
    readonly Badge news = new("!", 56);
    readonly UiNotification hopping = new();
    readonly LockChip lockChip = new();

    /// <summary>Many skins stand for one that will be won, and this is the one in the light.</summary>
    public bool UnlockBorderActive
    {
        get;
        set => SetLook(ref field, value);
    }

    public GameEntity Skin { get; }

    protected bool IsUnlocked => Skin.isSkinUnlocked;

    /// <summary>The lock, with whatever the player has to do.</summary>
    protected Row Lock => lockChip;

    protected Scope Scope { get; }

    public SkinSelectionBase(Scope scope, GameEntity skin)
    {
        (Scope, Skin) = (scope, skin);
        Name = skin.skinId.Value;
        var data = skin.skinData.Value;
        tile = new SkyTile(data);
        var name = Kit.Text(
            data.LocalizedName,
            new(34, FontWeight.Black, Tones.Ink),
            TextAlign.Center
        );
        news.Add(hopping);
        Face.Put(
            tile.At(new(0.5f, 1), y: -Margin).PivotAt(0.5f, 1),
            name.Sized(280, NameHeight).At(new(0.5f, 0)).PivotAt(0.5f, 0),
            lockChip.At(Vector2.UnitY, Margin + 12, -Margin - 12).PivotAt(0, 1),
            selected.At(Vector2.One, -14, -14),
            news.At(Vector2.UnitY, 30, -30)
        );
        AddClickListener(_ => OnClicked());
        scope.Listen<ISkinUnlockedListener>(this, skin);
        scope.Listen<ISkinUnlockedRemovedListener>(this, skin);
        scope.Listen<ISkinSeenListener>(this, skin);
        scope.Listen<ISkinSeenRemovedListener>(this, skin);
        scope.Listen<IAnySkinSelectedListener>(this);
    }

    /// <summary>The player chooses this skin.</summary>
    public void ApplySkin()
    {
        SkinService.Select(Skin, SkinSelectionMethod.Manual);
        Skin.isSkinSeen = true;
    }

    /// <summary>Shows all of its state anew.</summary>
    public virtual void RefreshView()
    {
        UpdateUnlocked();
        UpdateSelected();
    }

    /// <summary>It has just become the player's.</summary>
    public void Celebrate()
    {
        Sounds.Play(Configs.Skin.SkinFull);
        Timeline
            .In(Scope)
            .Then(Tweens.PunchScale(this, new(0.12f, 0.12f, 0), 0.5f, 6))
            .With(Tweens.Float(1, 0, 0.9f, light => tile.Light = light).By(Ease.InQuad))
            .Unscaled = true;
    }

    protected virtual void OnClicked()
    {
        if (IsUnlocked)
            ApplySkin();
        else
        {
            lockChip.Shake(Scope);
            if (SkinSections.HowToWin(Skin) is { } answer)
                Tooltip.Show(this, answer);
        }
    }

    protected virtual void UpdateUnlocked()
    {
        lockChip.Active = !IsUnlocked;
        tile.IsDim = !IsUnlocked;
        UpdateSeen();
    }

    void UpdateSeen()
    {
        var isNew = Skin is { isSkinUnlocked: true, isSkinSeen: false };
        news.Active = isNew;
        hopping.Toggle(isNew);
    }

    void UpdateSelected()
    {
        selected.Active = SkinService.IsSelected(Skin);
        Redraw();
    }

    public void OnSkinUnlocked(GameEntity entity) => UpdateUnlocked();

    public void OnSkinUnlockedRemoved(GameEntity entity) => UpdateUnlocked();

    public void OnSkinSeen(GameEntity entity) => UpdateSeen();

    public void OnSkinSeenRemoved(GameEntity entity) => UpdateSeen();

    public void OnAnySkinSelected(GameEntity entity, string type, string id, string method)
    {
        if (type != Skin.skinType.Value)
            return;
        UpdateSelected();
        UpdateSeen();
    }

    protected override Vector2 Measure(float width)
    {
        if (float.IsPositiveInfinity(width))
            width = 320;
        return new(width, width - Margin + NameHeight);
    }

    protected override void Resized() => tile.SizeDelta = new(Size.X - 2 * Margin);

    protected override void Draw(SKCanvas canvas)
    {
        base.Draw(canvas);
        var theme = Configs.Theme;
        if (UnlockBorderActive)
            Frame(canvas, theme.Sun.Face, 14);
        else if (selected.Active)
            Frame(canvas, theme.Violet.Face, 10);
    }

    /// <summary>A small dark plate with a lock.</summary>
    sealed class LockChip : Row
    {
        public LockChip()
        {
            Height = 58;
            Padding = new(20, 0);
            Spacing = 10;
            this.Put(Kit.Icon("lock", 34, Tones.White));
        }

        public void Shake(Scope scope)
        {
            Sounds.Play(Sound.BlockBump);
            Timeline
                .In(scope)
                .Then(Tweens.ShakeRotation(this, 0.35f, new(0, 0, 12)))
                .OnComplete(() => LocalRotation = Quaternion.Identity)
                .Unscaled = true;
        }

        protected override void Draw(SKCanvas canvas) =>
            canvas.FillBox(
                Shapes.Box(0, 0, Size.X, Size.Y),
                Size.Y / 2,
                Color.Hex(0x2A2257).WithAlpha(0.8f)
            );
    }
}
