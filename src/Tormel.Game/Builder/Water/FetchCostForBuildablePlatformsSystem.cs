using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Formats;

namespace Tormel.Game.Builder.Water;

/// <summary>Finds what the board asks for a platform; a cell that it says nothing of is free.</summary>
sealed class FetchCostForBuildablePlatformsSystem(Contexts contexts)
    : ReactiveSystem<BrisquellEntity>(
        contexts.brisquell,
        BrisquellMatcher.PlatformBuildable.Added()
    )
{
    protected override bool Filter(BrisquellEntity entity) =>
        entity is { hasPlatformBuildable: true, hasUpgradeCost: false };

    protected override void Execute(List<BrisquellEntity> entities)
    {
        var loaded = contexts.brisquell.loadedBoard;
        foreach (var tile in entities)
        {
            var cost = loaded
                .Value.Platforms.FirstOrDefault(entry => entry.Position == tile.tilePosition.Value)
                ?.Cost;
            var price = cost?.Value ?? 0;
            if (!loaded.IsEvent)
                price = price.Multiply(loaded.Value.Idle.IdleCostMultiplier);
            tile.AddUpgradeCost(cost?.Type ?? BrisquellCurrencyType.SoftCurrency, price);
        }
    }
}
