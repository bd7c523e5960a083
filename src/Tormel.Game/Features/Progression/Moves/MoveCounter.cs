namespace Tormel.Game.Features.Progression.Moves;

/// <summary>The moves that are left, on levels of the main track that count them.</summary>
public sealed class MoveCounter : LimitChip, IAnyStartLevelListener
{
    static GameContext Game => Contexts.sharedInstance.game;

    public MoveCounter()
        : base(
            "moves",
            static () => Game.hasChallengeRemainingMoves ? Game.challengeRemainingMoves.Value : 0,
            static moves => Localization.Current.ChallengeMovesMovesLeft($"{moves}")
        )
    {
        Scope.Listen<IAnyStartLevelListener>(this);
        Active = MovesOnTheMainTrackService.IsActive;
    }

    public void OnAnyStartLevel(GameEntity entity, int value)
    {
        Active = MovesOnTheMainTrackService.IsActive;
        CountUp();
    }
}
