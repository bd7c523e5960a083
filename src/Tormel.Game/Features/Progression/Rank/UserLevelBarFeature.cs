namespace Tormel.Game.Features.Progression.Rank;

/// <summary>Blocks that leave fill a bar, and a full bar is a rank.</summary>
sealed class UserLevelBarFeature : Feature
{
    public UserLevelBarFeature(Contexts contexts)
    {
        Add(new ResetProgressOnStartSystem(contexts));
        Add(new UpdateBlocksNeededSystem(contexts));
        Add(new UpdateRankSystem(contexts));
    }
}
