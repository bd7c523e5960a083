using Tormel.Game.Ui.Views;

namespace Tormel.Game.Blocks.Teaching;

/// <summary>Explains linked blocks on the first level that has them.</summary>
sealed class ShowGameMechanicsTutorialPopupSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.LevelMechanicsTrackingData.Added())
{
    static readonly PerName<bool> tutorialSeen = new("Tormel.GameMechanics.TutorialSeen.");

    protected override bool Filter(GameEntity entity) => entity.hasLevelMechanicsTrackingData;

    protected override void Execute(List<GameEntity> entities)
    {
        var mechanic = entities[^1].levelMechanicsTrackingData.Value;
        if (mechanic != "linked_blocks" || tutorialSeen[mechanic])
            return;
        contexts.game.CreateGamePopup(GameMechanicsTutorialPopup.LinkedBlocks);
    }

    /// <summary>Who leaves the game while it is open sees it again.</summary>
    public static void SetTutorialSeen(string mechanic) => tutorialSeen[mechanic] = true;
}
