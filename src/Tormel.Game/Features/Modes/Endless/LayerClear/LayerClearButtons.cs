using Tormel.Game.Blocks.Interface;

namespace Tormel.Game.Features.Modes.Endless.LayerClear;

/// <summary>One button for each way in which the clearing of a layer can be had.</summary>
static class LayerClearButtons
{
    const string Icon = "layers";
    const string Place = "endless_powerup";

    static GameContext Game => Contexts.sharedInstance.game;

    /// <summary>Nothing when it isn't offered.</summary>
    public static Element? Create() =>
        EndlessService.GetLayerClearType(Configs.TormelEndless) switch
        {
            EndlessLayerClearType.Progress => new LayerClearProgressButton(Icon),
            EndlessLayerClearType.Rewarded => ForBreak(),
            EndlessLayerClearType.Currency => ForCoins(Configs.TormelEndless.PowerUpCoinCost),
            _ => null,
        };

    static ToolButton ForBreak()
    {
        var button = new ToolButton(Icon) { Break = 1 };
        button.AddClickListener(_ =>
        {
            if (!Game.isEndlessLayerClearRequested)
                RewardOffer.Ask(button, new AdCallParameters(Place, ""), () => Clear(button));
        });
        return button;
    }

    static ToolButton ForCoins(int price)
    {
        var button = new ToolButton(Icon) { Price = price };
        button.AddClickListener(_ =>
            CurrencyService.Buy(
                price,
                Place,
                () => Game.isEndlessLayerClearRequested ? null : () => Clear(button),
                $"layer_{Game.endlessClearedLayers.Value}"
            )
        );
        return button;
    }

    static void Clear(Element button)
    {
        if (LayerClearFeature.Request())
            Timeline
                .In(Host.Current.Scope)
                .Then(Tweens.PunchScale(button, new(0.1f, 0.1f, 0), 0.5f, 7));
    }
}
