using System.Diagnostics.CodeAnalysis;
using Tormel.Game.App.Saves;

namespace Tormel.Game.App.Rounds;

/// <summary>Counts points and keeps the best result, for a game of that kind: the puzzle counts blocks instead.</summary>
[SuppressMessage("Systems", "SYSTEM001", Justification = "For games that count points.")]
public sealed class RoundsFeature : Feature
{
    public RoundsFeature(Contexts contexts, string game)
    {
        var state = contexts.gameState;
        Add(new StartRoundSystem(state));
        Add(new HighScoreSystem(state));
        Add(
            new SavedComponentSystem<GameStateEntity, int>(
                state,
                GameStateMatcher.HighScore,
                new Saved<int>(game + ".HighScore", 0),
                entity => entity.highScore.Value,
                value => state.ReplaceHighScore(value)
            )
        );
    }
}
