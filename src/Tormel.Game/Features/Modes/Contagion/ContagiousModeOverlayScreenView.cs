using Tormel.Game.Base.Ui.FlyingIcons;
using Tormel.Game.Features.Modes.Framework.Interface;

namespace Tormel.Game.Features.Modes.Contagion;

/// <summary>The blocks that were saved, and the coins for them. One flies here from each.</summary>
[ViewAsset("ContagiousModeOverlay")]
sealed class ContagiousModeOverlayScreenView
    : GameModeGameUiView,
        IAnyContagiousModeMovedOutBlockReferenceListener,
        IAnyContagiousModeCollectedCoinCountListener
{
    Chip blocks = null!;
    Chip coins = null!;

    protected override void Build()
    {
        Title(Localization.KeyTormelContagiousModeOfferPopupTitle);
        Places.UnderTitle.Put(Kit.Row(blocks = new Chip("blocks", 0), coins = new Chip("coin", 0)));
        Scope.Listen<IAnyContagiousModeMovedOutBlockReferenceListener>(this);
        Scope.Listen<IAnyContagiousModeCollectedCoinCountListener>(this);
    }

    public void OnAnyContagiousModeCollectedCoinCount(GameEntity entity, int value) =>
        blocks.Label.JumpTo(value);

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
