namespace Tormel.Game.Builder.Ads;

/// <summary>Pauses in which a phone would show an advert.</summary>
sealed class BrisquellAdsFeature : Feature
{
    readonly BrisquellContext builder;

    public BrisquellAdsFeature(Contexts contexts)
    {
        builder = contexts.brisquell;
        Add(new AtStart(() => builder.ReplaceCratesOpened(0)));
        Add(builder.On(BrisquellMatcher.StackSize.Added(), CountCrates));
    }

    /// <summary>After some emptied crates it is time for a pause.</summary>
    void CountCrates(List<BrisquellEntity> changed)
    {
        var opened =
            builder.cratesOpened.Value
            + changed.Count(static thing =>
                thing is { stackSize.Value: 0, isDestroyed: true, hasLootData: true }
            );
        if (opened > Configs.BrisquellAds.AdCrateDepletionThreshold)
        {
            opened = 0;
            BrisquellAdService.ShowCrateDepletionInterstitial(
                Configs.BrisquellAds.AdDelayCrateDepletion
            );
        }
        if (opened != builder.cratesOpened.Value)
            builder.ReplaceCratesOpened(opened);
    }
}
