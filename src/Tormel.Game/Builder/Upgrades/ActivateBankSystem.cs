using Tormel.Game.Builder.Camera;
using Tormel.Game.Builder.Currencies;

namespace Tormel.Game.Builder.Upgrades;

/// <summary>Full stacks drop coins and gems, each with a chance of its own.</summary>
sealed class ActivateBankSystem(Contexts contexts)
    : ReactiveSystem<BrisquellEntity>(contexts.brisquell, BrisquellMatcher.Evolved.Added())
{
    readonly BrisquellContext builder = contexts.brisquell;

    protected override bool Filter(BrisquellEntity entity) => entity.isEvolved;

    protected override void Execute(List<BrisquellEntity> entities)
    {
        var drop = builder.evolutionCurrencyDrop;
        foreach (var evolved in entities)
        {
            Drop(
                evolved,
                BrisquellCurrencyType.SoftCurrency,
                drop.ChanceForSoftCurrency,
                drop.SoftCurrencyReward
            );
            Drop(
                evolved,
                BrisquellCurrencyType.HardCurrency,
                drop.ChanceForHardCurrency,
                drop.HardCurrencyReward
            );
        }
    }

    void Drop(BrisquellEntity evolved, BrisquellCurrencyType type, float chance, BigInteger amount)
    {
        if (!RandomService.Game.Bool(chance))
            return;
        builder.ReceiveCurrency(type, "tier_bank_evolution", "", amount);
        builder.AnimateCurrency(
            type,
            amount,
            BoardCamera.WorldToScreen(builder, evolved.brisquellPosition3.Value)
        );
    }
}
