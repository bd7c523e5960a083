namespace Tormel.Game.Builder.Tutorial;

/// <summary>Crates are free while the player learns.</summary>
sealed class TutorialSpawnButtonActivationCostSystem(Contexts contexts)
    : UnfilteredReactiveSystem<BrisquellTutorialEntity>(
        contexts.brisquellTutorial,
        BrisquellTutorialMatcher.CurrentState.AddedOrRemoved()
    )
{
    readonly Group<BrisquellEntity> buttons = contexts.brisquell.GetGroup(
        BrisquellMatcher.AllOf(BrisquellMatcher.SpawnButton, BrisquellMatcher.ActivationCost)
    );

    protected override void Trigger()
    {
        var cost = contexts.brisquellTutorial.hasCurrentState
            ? 0
            : Configs.Brisquell.SoftCurrencyPerSpawn;
        foreach (var button in buttons)
            button.ReplaceActivationCost(button.activationCost.Type, cost);
    }
}
