using Tormel.Game.App.Saves;
using Tormel.Game.Builder.Saving;

namespace Tormel.Game.Builder.Crates;

/// <summary>Crates that are opened for gems.</summary>
sealed class IapCrateFeature : Feature
{
    static readonly Saved<int> spawnsLeft = new("SpawnsUntilIapCrate", -1);

    public IapCrateFeature(Contexts contexts)
    {
        Add(
            new ExpireSystem(contexts, BrisquellMatcher.IapCrate, static crate =>
                crate.iapCrate.ExpirationTime
            )
        );
        Insert(
            new SavedComponentSystem<BrisquellEntity, int>(
                contexts.brisquell,
                BrisquellMatcher.SpawnsUntilIapCrate,
                spawnsLeft,
                static entity => entity.spawnsUntilIapCrate.Value,
                left =>
                    contexts.brisquell.ReplaceSpawnsUntilIapCrate(
                        spawnsLeft.Exists
                            ? left
                            : SpecialCrates.Draw(Configs.Brisquell.IapCrates.InitialInterval)
                    )
            ),
            folder: typeof(SavingBarrier)
        );
    }
}
