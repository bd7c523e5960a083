namespace Tormel.Game.Main.Developer.AutoPlay;

/// <summary>Gets the bot past the popups that come between two levels.</summary>
sealed class AutoPlayCheatFeature : Feature
{
    public AutoPlayCheatFeature(Contexts contexts)
    {
        Add(new AutoPlayCloseLeaderboardSystem(contexts));
        Add(new AutoPlayCloseRankUpPopupSystem(contexts));
    }
}

sealed class AutoPlayCloseLeaderboardSystem(Contexts contexts) : AutoPlayCloseSystem(contexts, 0.5)
{
    protected override bool IsMeant(GameEntity view) => view.isLeaderboardPopup;

    protected override bool IsOn(AutoPlayCheats bot) => bot.AutoPassLeaderboardScreen;
}

sealed class AutoPlayCloseRankUpPopupSystem(Contexts contexts) : AutoPlayCloseSystem(contexts, 1)
{
    protected override bool IsMeant(GameEntity view) => view.isNormalLevelUpPopup;

    protected override bool IsOn(AutoPlayCheats bot) => bot.AutoCloseLevelUpWindow;
}
