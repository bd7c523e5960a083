using Tormel.Game.Features.Challenges.Levels;
using Tormel.Game.Features.Progression.Puzzles;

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
