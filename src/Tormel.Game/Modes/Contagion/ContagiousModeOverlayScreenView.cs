using Tormel.Game.Modes.Framework.Interface;
using Tormel.Game.Ui.FlyingIcons;
using Tormel.Game.Ui.Views;

namespace Tormel.Game.Modes.Contagion;

/// <summary>The coins for saved blocks. One flies here from each.</summary>
[ViewAsset("ContagiousModeOverlay")]
sealed class ContagiousModeOverlayScreenView
    : GameModeGameUiView,
        IAnyContagiousModeMovedOutBlockReferenceListener
{
    readonly Chip coins = new("coin", 0);

    protected override void Make() =>
        Root.Put(
            SkyTitle(Localization.KeyTormelContagiousModeOfferPopupTitle),
            coins.At(new(0.5f, 1), y: -196)
        );

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        coins.Label.JumpTo(0);
        Scope.Listen<IAnyContagiousModeMovedOutBlockReferenceListener>(this);
    }

    public void OnAnyContagiousModeMovedOutBlockReference(GameEntity entity, int value)
    {
        if (
            Contexts.game.GetEntityWithEntityIndex(value) is not { hasOrientation: true } block
            || Host.Current.Scene.MainCamera is not { } camera
        )
            return;
        var place = camera.WorldToScreen(block.orientation.Position);
        FlyingIcons.Send("coin", new(place.X, place.Y), coins.Icon.ScreenRect.Center, 1, Collect);
    }

    void Collect()
    {
        if (coins.IsAlive)
            coins.Label.CountTo(
                coins.Label.Value + Configs.ContagiousMode.IncomePerMovedOutBlock,
                0.1f
            );
    }
}
