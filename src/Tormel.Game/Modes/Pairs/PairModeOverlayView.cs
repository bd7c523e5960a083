using Tormel.Game.Modes.Framework.Interface;
using Tormel.Game.Ui.Views;

namespace Tormel.Game.Modes.Pairs;

/// <summary>The name of the mode, and how far the fuse of the present bomb has burnt.</summary>
[ViewAsset("PairModeOverlay")]
sealed class PairModeOverlayView : GameModeGameUiView, IAnyPairModeBombLeftTimeListener
{
    const float WarningFrom = 0.8f;

    readonly Bar fuse = new()
    {
        From = static (theme, _) => theme.Sun.Top,
        To = static (theme, _) => theme.Coral.Face,
        // A dark surface would be lost in a dark sky.
        Track = static (theme, _) => theme.IsDark() ? Color.White.WithAlpha(0.22f) : theme.Surface,
    };
    readonly UiIcon bomb = Kit.Icon("bomb", 96, Tones.Ink);
    Timeline? warning;

    protected override void Make() =>
        Root.Put(
            SkyTitle(Localization.KeyTormelPairModeOfferPopupTitle),
            fuse.Sized(560, 44).At(new(0.5f, 1), y: -200),
            bomb.At(new(0.5f, 1), -280, -200)
        );

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        Show(0);
        Scope.Listen<IAnyPairModeBombLeftTimeListener>(this);
    }

    public void OnAnyPairModeBombLeftTime(GameEntity entity, float value) =>
        Show(1 - value / Configs.PairMode.BombDurationInSeconds);

    void Show(float burnt)
    {
        fuse.Active = bomb.Active = Contexts.game.isPairModeBombTimerActive;
        fuse.Value = burnt;
        bomb.AnchoredPosition = new(-280 + 560 * burnt, -200);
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
