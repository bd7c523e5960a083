using Tormel.Game.Features.Progression.MysteryBox;
using Tormel.Game.Features.Progression.Rank;

namespace Tormel.Game.Features.Progression.Moves;

/// <summary>A level starts with few moves and every rank brings more. They are remembered for each level.</summary>
public static class MovesOnRankUpService
{
    public static readonly Saved<bool> TutorialSeen = new("MOVES_ON_RANK_UP_TUTORIAL_SEEN", false);

    static readonly PerName<int> left = new("");

    static GameContext Game => Contexts.sharedInstance.game;

    static IMovesOnRankUpConfig Config => Configs.MovesOnRankUp;

    public static bool Enabled =>
        Config.MovesOnRankUpEnabled
        && Configs.Tormel.MainMovesEnabled
        && Game is { hasLevelType: true, hasCurrentLevelMetaData: true }
        && Game.levelType.Value == LevelService.MainTrack
        && Game.currentLevelMetaData.Level >= Config.MovesOnRankStartLevel;

    static string Key => $"{Game.currentLevelMetaData.Level}_MOVES_ON_RANK_UP_MOVE_COUNT";

    /// <summary>Where the player left the level; a level that was lost begins with all its moves.</summary>
    public static int LoadMovesCount() =>
        left[Key] is > 0 and var moves ? moves : Config.NumberOfStartMoves;

    public static void SaveMovesCount(int moves) => left[Key] = moves;

    /// <summary>The level begins anew.</summary>
    public static void ResetMoves()
    {
        if (!Enabled)
            return;
        SaveMovesCount(Config.NumberOfStartMoves);
        Game.ReplaceChallengeRemainingMoves(Config.NumberOfStartMoves);
    }

    public static void AddExtraMovesOnRankUp()
    {
        if (Enabled && Game.hasChallengeRemainingMoves)
            Game.ReplaceChallengeRemainingMoves(
                Game.challengeRemainingMoves.Value + Config.NumberOfMovesAwardedOnRankUp
            );
    }

    /// <summary>A rank that was begun is complete with the level, and its prizes come without a popup.</summary>
    internal static void CompleteRank()
    {
        // Less than half a block is what rounding has left over.
        if (
            !Enabled
            || Game.currentUserLevelBarProgress.Value * NormalLevelUpBarService.BlocksNeeded < 0.5f
        )
            return;
        var rank = Game.userLevelBar.Value + 1;
        Game.ReplaceUserLevelBar(rank);
        Game.ReplaceCurrentUserLevelBarProgress(0);
        NormalLevelUpBarService.PrepareLevelUpReward();
        Tracking.Instance.OpenMysteryBox(NormalLevelUpBarService.Place);
        foreach (var prize in Grants.Take(NormalLevelUpBarService.Place, rank))
            MysteryBoxService.HandOver(prize, Vector2.Zero);
        var extra = MovesSaves.ExtraOnRank[rank - 1];
        Tracking.Instance.LevelUp(
            rank,
            LevelService.CompletedLevels,
            LevelService.CurrentLevel,
            RankSaves.MovesOnThisRank.Value,
            Configs.TormelLevelUp.NumberOfBlocksToLevelUp,
            extra,
            extra * Configs.Tormel.MainMovesRvMoveAmount
        );
        NormalLevelUpBarService.SaveStartMovesOnRankUp();
    }
}
