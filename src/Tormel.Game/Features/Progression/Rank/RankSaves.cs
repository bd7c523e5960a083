namespace Tormel.Game.Features.Progression.Rank;

public static class RankSaves
{
    /// <summary>The bar began empty on the first level that shows it.</summary>
    public static readonly Saved<bool> HasBegun = new("LEVEL_UP_RANK_RESET_ON_START", false);

    /// <summary>Moves made on the main track since the present rank began.</summary>
    public static readonly Saved<int> MovesOnThisRank = new("Game.LevelUpBar.MovesMade", 0);

    /// <summary>Ranks reached on a level.</summary>
    public static readonly PerLevel<int> RankUpsOnLevel = new("RANK_UP_COUNT_FOR_LEVEL_");
}
