namespace Tormel.Game.Builder.Upgrades;

/// <summary>A board brings its boosts along. Those that were bought work again at once.</summary>
sealed class RefreshTemporaryUpgradesSystem(Contexts contexts)
    : UnfilteredReactiveSystem<BrisquellEntity>(
        contexts.brisquell,
        BrisquellMatcher.LoadedBoard.Added()
    )
{
    protected override void Trigger()
    {
        var builder = contexts.brisquell;
        if (!builder.hasLoadedBoard)
            return;
        TemporaryUpgradesService.Reset(contexts);
        var boosts = builder.loadedBoard.Value.Boosts.Where(static boost => boost.IsVisible);
        builder.ReplaceTemporaryUpgradeConfigMap(
            boosts.ToDictionary(static boost => boost.SaveKey)
        );
        foreach (var boost in builder.temporaryUpgradeConfigMap.Value.Values)
        {
            var entity = builder.CreateEntity();
            entity.AddTemporaryUpgrade(
                boost.SaveKey,
                (boost as ChanceUpgradeConfig)?.ObjectId ?? boost.SaveKey,
                boost.Description,
                boost.ChanceText
            );
            entity.isActive = TemporaryUpgradesFeature.Bought[boost.SaveKey] == 1;
            if (!entity.isActive)
                entity.AddUpgradeCost(boost.Currency, boost.GetCost());
        }
    }
}
