/*
 * Puts together the systems that load, start, show, pay, upgrade and save earning buildings.
 */
using Tormel.Game.Builder.Saving;

namespace Tormel.Game.Builder.Idle;

/// <summary>Houses that earn coins by themselves.</summary>
sealed class IdleFeature : Feature
{
    public IdleFeature(Contexts contexts)
    {
        // Stands first because its Initialize sets the idle map, which the systems for starting,
        // paying and upgrading read.
        Add(new LoadIdleUserDataSystem(contexts));
        Add(new AssignIdlePropertyOnEvolutionSystem(contexts));
        Add(new AssignIdleUiSystem(contexts));
        Add(new CollectIdleSystem(contexts));
        Add(new IdleUpgradeSystem(contexts));
        Add(new MarkBetterHousesSystem(contexts));
        Insert(new SaveIdleSystem(contexts), folder: typeof(SavingBarrier));
    }
}
