using Tormel.Game.Features.Progression.Goals;
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.MainTrack.Ending;

/// <summary>The end of a won level: praise, what it brings, and the way to the next one.</summary>
[ViewAsset("Tormel LevelCompletePopup")]
public class LevelCompletePopup : RewardPopup
{
    const float CoinsTime = 0.7f;

    bool isLeaving;
    Element? coins;

    /// <summary>Its sound was heard with the win.</summary>
    protected override Sound OpeningSound => Sound.None;

    /// <summary>The card comes together with the figure on it.</summary>
    protected override float Pause => 0.25f;

    /// <summary>Smaller where much stands on the card.</summary>
    protected virtual float FigureSize => 600;

    /// <summary>Seconds until the way on opens.</summary>
    protected virtual float ContinueTime => 1.5f;

    protected override void Build()
    {
        isLeaving = false;
        coins = null;
        if (IsWin && !WinEffects.FallAround(this, Scope))
            Celebrate();
        Figure(new StandingFigure("mascot", FigureSize), shines: IsWin);
        var subline = Subtitle(Subline);
        subline.Active = Subline.Length > 0;
        Add(Heading(At(TitleTime, Celebration(Headline)), At(SublineTime, subline)));
        AddRewards();
        AddWayOn();
        if (Configs.Tormel is { LevelCompleteSpeedUpEnabled: true } config)
            Hurry(config.LevelCompleteSpeedUpMultiplier, config.ClickRequiredToIncreaseTheSpeed);
    }

    /// <summary>What stands between the title and the button.</summary>
    protected virtual void AddRewards()
    {
        AddCoins();
        AddGoals();
    }

    /// <summary>What the level itself pays.</summary>
    protected void AddCoins()
    {
        LevelEndCoins.OweOnce();
        if (!LevelEndCoins.AreOwed)
            return;
        ShowCoins();
        coins = Kit.Coins(LevelEndCoins.Amount, isGain: true);
        Add(Pop(CoinsTime, Reward(coins)));
        if (MoreCoinsButton.IsOffered)
            Add(At(CoinsTime, new MoreCoinsButton(LevelService.CurrentLevel)));
        else
            At(CoinsTime + 0.4f, () => PayOnce(1));
    }

    /// <summary>The player's goals, each of which shows how far it has come, and pays.</summary>
    protected void AddGoals(float at = 0.7f)
    {
        if (!GoalsPanel.IsOpen)
            return;
        ShowCoins();
        var goals = new GoalsPanel(Scope, IsNewWork);
        Add(At(at, goals));
        At(at + 0.5f, goals.ApplyProgress);
    }

    /// <summary>It was never won before.</summary>
    protected virtual bool IsNewWork => !LevelService.IsMainTrack || LevelService.IsNewWork;

    /// <summary>How the player leaves.</summary>
    protected virtual void AddWayOn() =>
        Add(
            At(
                ContinueTime,
                WayBack = MainButton(Localization.KeyLevelCompleteContinue, Continue),
                atOnce: true
            )
        );

    protected override void Pay(int times)
    {
        if (coins != null)
            LevelEndCoins.Pay(LevelService.CurrentLevel, coins.ScreenRect.Center, times);
    }

    protected override void Leave() => Continue();

    protected override void Skip() => Continue();

    /// <summary>False where the player has come to the end, but there is nothing to praise.</summary>
    protected virtual bool IsWin => !IsSkipped;

    bool IsSkipped =>
        Contexts.game is { hasCurrentLevelMetaData: true, currentLevelMetaData.Data.Skipped: true };

    protected virtual string Headline =>
        IsSkipped
            ? Localization.KeyLevelCompleteSkipped
            : LevelEndTitles.Random(Localization.KeyLevelCompleteTitle);

    /// <summary>Below the headline.</summary>
    protected virtual string Subline =>
        IsSkipped
            ? ""
            : Localization.Current.LevelCompleteLevel($"{LevelService.CompletedLevels + 1}");

    protected void Continue()
    {
        if (isLeaving)
            return;
        isLeaving = true;
        LevelCompleteHelper.Continue(GoOn, Place);
    }

    /// <summary>Where an advertisement may come, and the thanks.</summary>
    protected virtual AdCallParameters Place => new("level", "level_complete");

    /// <summary>What follows the level.</summary>
    protected virtual void GoOn()
    {
        LevelService.StartNextLevel();
        // This one, and what the player opened while the confetti fell.
        ModalService.Instance.CloseAllScreens();
        ModalService.Instance.CloseAllPopups();
    }
}
