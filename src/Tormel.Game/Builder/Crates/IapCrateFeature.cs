/*
 * Ties the countdown to the next gem crate to its saved value and lets such crates expire.
 * IapCrateService changes the count through the context; the listener here saves it.
 */
using Tormel.Game.Builder.Saving;

namespace Tormel.Game.Builder.Crates;

/// <summary>Crates that are opened for gems.</summary>
sealed class IapCrateFeature : Feature
{
    static readonly Saved<int> spawnsLeft = new("SpawnsUntilIapCrate", -1);

    public IapCrateFeature(Contexts contexts)
    {
        var builder = contexts.brisquell;
        // A saved count goes on where it stopped, even at 0; InitialInterval is drawn just when
        // none exists.
        Add(
            new AtStart(() =>
                builder.ReplaceSpawnsUntilIapCrate(
                    spawnsLeft.Exists
                        ? spawnsLeft.Value
                        : SpecialCrates.Draw(Configs.Brisquell.IapCrates.InitialInterval)
                )
            )
        );
        Add(
            new ExpireSystem(contexts, BrisquellMatcher.IapCrate, static crate =>
                crate.iapCrate.ExpirationTime
            )
        );
        Insert(
            builder.On(BrisquellMatcher.SpawnsUntilIapCrate.Added(), _ =>
                spawnsLeft.Value = builder.spawnsUntilIapCrate.Value
            ),
            folder: typeof(SavingBarrier)
        );
    }
}
