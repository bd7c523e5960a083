using Tormel.Game.Blocks.Levels.Openers;

namespace Tormel.Game.Blocks.Teaching;

/// <summary>Explains linked blocks on the first level that has them.</summary>
sealed class ShowGameMechanicsTutorialPopupSystem(Contexts contexts) : IInitializeSystem
{
    public static readonly PerName<bool> TutorialSeen = new("Tormel.GameMechanics.TutorialSeen.");

    public void Initialize() =>
        LevelOpeners.Add(
            order: 10,
            canOpen: () =>
                contexts.game
                    is {
                        hasLevelMechanicsTrackingData: true,
                        levelMechanicsTrackingData.Value: "linked_blocks" and var mechanic
                    }
                && !TutorialSeen[mechanic],
            open: () => contexts.game.CreateGamePopup(GameMechanicsTutorialPopup.LinkedBlocks)
        );

    /// <summary>Who leaves the game while it is open sees it again.</summary>
    public static void SetTutorialSeen(string mechanic) => TutorialSeen[mechanic] = true;
}
