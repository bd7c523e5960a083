namespace Tormel.Game.Features.Progression.Moves;

/// <summary>From a certain level on, the main track allows so many taps for a level.</summary>
public static class MovesOnTheMainTrackService
{
    static GameContext Game => Contexts.sharedInstance.game;

    /// <summary>The player has come so far that moves count.</summary>
    public static bool IsActive =>
        Configs.Tormel.MainMovesEnabled
        && Game.hasCompletedLevels
        && LevelService.CompletedLevels >= Configs.Tormel.MainMovesStartLevel;

    /// <summary>A share of the blocks; less room for mistakes on harder levels.</summary>
    public static int CalculateMoves(int level, int blockCount)
    {
        var percent = LevelService.GetLevelDifficulty(level) switch
        {
            0 => Configs.Tormel.MainMovesPercentEasy,
            1 => Configs.Tormel.MainMovesPercentMedium,
            _ => Configs.Tormel.MainMovesPercentHard,
        };
        return (int)Math.Round((double)(percent / 100 * blockCount), MidpointRounding.ToEven);
    }

    /// <summary>Lets a lost level go on with more moves.</summary>
    public static void GoOnWithExtraMoves()
    {
        if (Game.hasChallengeRemainingMoves)
        {
            Game.ReplaceChallengeRemainingMoves(
                Game.challengeRemainingMoves.Value + Configs.Tormel.MainMovesRvMoveAmount
            );
            MovesSaves.ExtraOnLevel[Game.currentLevelMetaData.Level]++;
            if (Game.hasUserLevelBar)
                MovesSaves.ExtraOnRank[Game.userLevelBar.Value]++;
        }
        LevelService.GoOn();
    }
}
