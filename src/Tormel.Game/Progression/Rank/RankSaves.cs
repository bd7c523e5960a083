namespace Tormel.Game.Progression.Rank;

public static class RankSaves
{
    public static readonly Saved<int> Rank = new("Game.LevelUpBar.Level", 0);
    public static readonly Saved<float> Filling = new("Game.LevelUpBar.CurrentProgress", 0);

    /// <summary>The bar began empty on the first level that shows it.</summary>
    public static readonly Saved<bool> HasBegun = new("LEVEL_UP_RANK_RESET_ON_START", false);

    /// <summary>Moves left when the present rank began; -1 = not known yet.</summary>
    public static readonly Saved<int> StartMoves = new("AMOUNT_OF_MOVES_ON_NORMAL_RANK_START", -1);

    /// <summary>Ranks reached on a level.</summary>
    public static readonly PerLevel<int> RankUpsOnLevel = new("RANK_UP_COUNT_FOR_LEVEL_");
}
