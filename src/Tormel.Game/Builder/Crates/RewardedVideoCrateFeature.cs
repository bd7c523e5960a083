namespace Tormel.Game.Builder.Crates;

/// <summary>Surprise crates, which are opened with a short break.</summary>
sealed class RewardedVideoCrateFeature : Feature
{
    public RewardedVideoCrateFeature(Contexts contexts)
    {
        Add(new InitializePremiumCrateSystem(contexts));
        Add(
            new ExpireSystem(contexts, BrisquellMatcher.PremiumCrate, static crate =>
                crate.premiumCrate.ExpirationTime
            )
        );
    }
}
