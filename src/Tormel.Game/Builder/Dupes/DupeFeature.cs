using Tormel.Game.Builder.Crates;
using Tormel.Game.Builder.Panels;

namespace Tormel.Game.Builder.Dupes;

/// <summary>Copies of new things that can be bought for a while.</summary>
sealed class DupeFeature : Feature
{
    public DupeFeature(Contexts contexts)
    {
        Add(
            new ExpireSystem(contexts, BrisquellMatcher.Dupe, static dupe =>
                dupe.dupe.ExpirationTime
            )
        );
        Add(new ShowPanelsSystem(contexts, BrisquellMatcher.Dupe, static () => new DupePanel()));
    }
}
