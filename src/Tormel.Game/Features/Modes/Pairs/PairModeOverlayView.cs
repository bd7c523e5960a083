using Tormel.Game.Features.Modes.Framework.Interface;

namespace Tormel.Game.Features.Modes.Pairs;

/// <summary>The name of the mode, and how far the fuse of the present bomb has burnt.</summary>
[ViewAsset("PairModeOverlay")]
sealed class PairModeOverlayView : GameModeGameUiView, IAnyPairModeBombLeftTimeListener
{
    const float WarningFrom = 0.8f;
    const float Length = 560;

    Bar fuse = null!;
    UiIcon bomb = null!;
    Timeline? warning;

    protected override void Build()
    {
        Title(Localization.KeyTormelPairModeOfferPopupTitle);
        fuse = new Bar
        {
            From = static (theme, _) => theme.Sun.Top,
            To = static (theme, _) => theme.Coral.Face,
            // A dark surface would be lost in a dark sky.
            Track = static (theme, _) =>
                theme.IsDark() ? Color.White.WithAlpha(0.22f) : theme.Surface,
        };
        bomb = Kit.Icon("bomb", 96, Tones.Ink);
        fuse.Put(bomb.At(new(0, 0.5f)));
        // The bomb is higher than its fuse.
        Places.UnderTitle.Put(Kit.Gap(0), fuse.Sized(Length, 44));
        warning = null;
        Show(0);
        Scope.Listen<IAnyPairModeBombLeftTimeListener>(this);
    }

    public void OnAnyPairModeBombLeftTime(GameEntity entity, float value) =>
        Show(1 - value / Configs.PairMode.BombDurationInSeconds);

    void Show(float burnt)
    {
        fuse.Active = Contexts.game.isPairModeBombTimerActive;
        fuse.Value = burnt;
        bomb.AnchoredPosition = new(Length * burnt, 0);
        if (burnt <= WarningFrom)
        {
            warning?.Stop(complete: true);
            warning = null;
        }
        else
            warning ??= Timeline
                .In(Scope)
                .Then(Tweens.PunchScale(bomb, new(0.25f, 0.25f, 0), 0.5f, 1))
                .Loop();
    }
}
