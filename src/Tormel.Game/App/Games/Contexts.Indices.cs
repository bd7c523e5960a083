using Tormel.Game.Challenges.Levels;
using Tormel.Game.Progression.Puzzles;

public sealed partial class Contexts
{
    partial void Initialize()
    {
        game.AddEntityIndex(new ChallengeLevelPrimaryEntityIndex(game));
        game.AddEntityIndex(new PuzzlePrimaryEntityIndex(game));
        InitializeOrientationIndices();
        InitializeColorObjectiveEntityIndices();
    }
}
