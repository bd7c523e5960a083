namespace Tormel.Game.Features.Progression.Moves;

public static class MovesSaves
{
    /// <summary>Moves made on a level, over all attempts.</summary>
    public static readonly PerLevel<int> UsedOnLevel = new("MOVES_USED_ON_LEVEL_");

    /// <summary>How often the player took extra moves on a level.</summary>
    public static readonly PerLevel<int> ExtraOnLevel = new("EXTRA_MOVES_REQUESTED_ON_LEVEL_");

    /// <summary>The same for a rank.</summary>
    public static readonly PerLevel<int> ExtraOnRank = new("EXTRA_MOVES_REQUESTED_ON_RANK_");
    public static readonly Saved<bool> TutorialShown = new(
        "Tormel.MovesOnMainTrack.TutorialShown",
        false
    );
}
