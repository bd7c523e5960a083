using System.Diagnostics.CodeAnalysis;

namespace Tormel.Game.Blocks.Levels.Counters;

/// <summary>Counts points and keeps the best result, for a game of that kind: the puzzle counts blocks instead.</summary>
[SuppressMessage("Systems", "SYSTEM001", Justification = "For games that count points.")]
public sealed class RoundsFeature : Feature
{
    public RoundsFeature(Contexts contexts, string game)
    {
        var state = contexts.gameState;
        var best = new Saved<int>(game + ".HighScore", 0);
        Add(new AtStart(() => state.ReplaceHighScore(best.Value)));
        Add(new StartRoundSystem(state));
        Add(new HighScoreSystem(state));
        Add(state.On(GameStateMatcher.HighScore.Added(), _ => best.Value = state.highScore.Value));
    }
}
