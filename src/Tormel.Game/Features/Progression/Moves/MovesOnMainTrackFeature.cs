using Tormel.Game.Blocks.Levels.Openers;

namespace Tormel.Game.Features.Progression.Moves;

/// <summary>The move limit of the main track.</summary>
sealed class MovesOnMainTrackFeature : Feature
{
    public MovesOnMainTrackFeature(Contexts contexts)
    {
        Add(new OfferMovesTutorialSystem(contexts));
        Add(new SetMovesSystem(contexts));
        Add(new FailWithoutMovesSystem(contexts));
        Use.Add(new UseMovesSystem(contexts));
        Use.Add(new UseMovesOnInvalidMoveSystem(contexts));
    }

    /// <summary>Stands behind the taps, so that what a tap does and costs is saved together.</summary>
    public Feature Use { get; } = new();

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
