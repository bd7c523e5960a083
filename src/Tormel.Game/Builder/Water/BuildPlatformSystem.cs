using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Effects;

namespace Tormel.Game.Builder.Water;

/// <summary>A paid platform makes land of its cell, for good.</summary>
sealed class BuildPlatformSystem(Contexts contexts)
    : ReactiveSystem<BrisquellEntity>(
        contexts.brisquell,
        BrisquellMatcher.RequestPlatformBuild.Added()
    )
{
    protected override bool Filter(BrisquellEntity entity) =>
        entity
            is { isRequestPlatformBuild: true, hasPlatformBuildable: true, hasUpgradeCost: true };

    protected override void Execute(List<BrisquellEntity> entities)
    {
        foreach (var tile in entities)
        {
            var (cost, platform) = (tile.upgradeCost, tile.platformBuildable);
            if (
                !contexts.brisquell.SpendCurrency(
                    cost.Type,
                    platform.Value,
                    tile.tile.Value,
                    cost.Value
                )
            )
                continue;
            tile.isWater = tile.isAffordable = false;
            tile.AddPlatform(platform.Value, platform.Type);
            tile.RemovePlatformBuildable();
            tile.RemoveUpgradeCost();
            if (tile.hasContextUi)
                tile.RemoveContextUi();
            Sounds.Play(Configs.BrisquellEffects.PlatformBuildAudio);
            BoardEffects.Play(
                Configs.BrisquellEffects.PlatformBuiltEffect,
                GridService.GridToWorld(tile.tilePosition.Value)
            );
            TapticFeedbackService.Instance.Impact(ImpactFeedback.Medium);
        }
    }
}
