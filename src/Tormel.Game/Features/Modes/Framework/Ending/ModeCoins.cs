namespace Tormel.Game.Features.Modes.Framework.Ending;

/// <summary>
/// The coins of a mode's level. They are owed from the win on and paid by its popup; whoever closes the game in between gets
/// them at the next start.
/// </summary>
static class ModeCoins
{
    const string Place = "game_mode";

    static GameModeContext Mode => Contexts.sharedInstance.gameMode;

    /// <summary>What the level brings as it stands.</summary>
    public static int Amount => Mode.hasTotalGameModeIncome ? Mode.totalGameModeIncome.Value : 0;

    public static void Owe()
    {
        if (Mode is { hasActiveMode: true, hasLevelCompletePopupConfig: true } && Amount > 0)
            Grants.Owe(new(Place, LevelUpRewardType.Coin, Amount));
    }

    /// <summary>Takes what is owed, to pay it in the same step.</summary>
    public static int Take() => Grants.Take(Place).Sum(static prize => prize.Coins);
}
