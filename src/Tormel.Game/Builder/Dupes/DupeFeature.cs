using Tormel.Game.Builder.Crates;

namespace Tormel.Game.Builder.Dupes;

/// <summary>Copies of new things that can be bought for a while.</summary>
sealed class DupeFeature : Feature
{
    public DupeFeature(Contexts contexts) =>
        Add(
            new ExpireSystem(contexts, BrisquellMatcher.Dupe, static dupe =>
                dupe.dupe.ExpirationTime
            )
        );
}
