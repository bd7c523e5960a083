using Tormel.Game.Blocks.Levels.Openers;

namespace Tormel.Game.Features.Progression.Moves;

/// <summary>The move limit of the main track.</summary>
sealed class MovesOnMainTrackFeature : Feature
{
    public MovesOnMainTrackFeature(Contexts contexts)
    {
        Add(new OfferMovesTutorialSystem(contexts));
        Add(new UseMovesSystem(contexts));
        Add(new UseMovesOnInvalidMoveSystem(contexts));
        Add(new SetMovesSystem(contexts));
        Add(new FailWithoutMovesSystem(contexts));
    }

    sealed class OfferMovesTutorialSystem(Contexts contexts) : IInitializeSystem
    {
        public void Initialize() =>
            LevelOpeners.Add(
                order: 10,
                canOpen: static () =>
                    MovesOnTheMainTrackService.IsActive && !MovesSaves.TutorialShown.Value,
                open: () =>
                {
                    MovesSaves.TutorialShown.Value = true;
                    contexts.game.Open<MovesOnMainTrackTutorial>();
                }
            );
    }
}
