using Tormel.Game.League.EndlessRanking;
using Tormel.Game.Levels.Ending;
using Tormel.Game.Progression.Rank;
using Tormel.Game.Skins.Collection;
using Tormel.Game.Ui.Views;
using static Tormel.Game.Ui.Kit;

namespace Tormel.Game.Modes.Endless.LevelUp;

/// <summary>A new endless level: the way to the next prize, and the climb in the all-time list.</summary>
[ViewAsset("EndlessLevelUpLeaderboardPopup")]
sealed class EndlessLevelUpMilestonePopupView : RewardPopup
{
    const string Place = "endless_milestone";
    const float MilestoneTime = 0.5f;
    const float FillTime = MilestoneTime + 0.2f;
    const float FilledTime = FillTime + MilestoneProgressView.FillSeconds;
    const float ListTime = 0.7f;

    /// <summary>Nobody has to wait for the list to climb.</summary>
    const float ContinueTime = 0.7f;

    MilestoneProgressView milestone = null!;
    bool isLeaving;

    /// <summary>Its sound was heard with the new level.</summary>
    protected override Sound OpeningSound => Sound.None;

    protected override void Build()
    {
        isLeaving = false;
        Celebrate();
        Figure("mascot", 400);
        Add(
            Heading(
                At(
                    TitleTime,
                    Celebration(LevelEndTitles.Random(Localization.KeyLevelCompleteTitle))
                ),
                At(
                    SublineTime,
                    Subtitle(
                        Localization.Current.EndlessLevelUpDescription(
                            $"{Contexts.game.endlessLevel.Value + 1}"
                        )
                    )
                )
            )
        );
        AddMilestone();
        var list = new EndlessLeaderboardView();
        Add(At(ListTime, list));
        At(FilledTime, () => list.Climb(Scope));
        Add(
            At(
                ContinueTime,
                WayBack = MainButton(Localization.KeyLevelCompleteContinue, Continue),
                atOnce: true
            )
        );
        if (Configs.Tormel is { LevelCompleteSpeedUpEnabled: true } config)
            Hurry(config.LevelCompleteSpeedUpMultiplier, config.ClickRequiredToIncreaseTheSpeed);
    }

    void AddMilestone()
    {
        var from = Contexts.game.endlessMilestoneProgress.Value;
        var to = Contexts.game.endlessClearedBlocks.Value;
        var skin = EndlessMilestones.NextSkin;
        milestone = new(from, to, skin);
        Contexts.game.ReplaceEndlessMilestoneProgress(to);
        Add(At(MilestoneTime, milestone));
        At(FillTime, () => milestone.FillUp(Scope));
        if (!milestone.IsReached)
            return;
        if (skin != null)
            SkinService.Unlock(Contexts.game.GetEntityWithSkinId(skin.Id)!);
        else
        {
            ShowCoins();
            // From here on it is the player's, whatever becomes of the popup.
            Grants.Owe(new(Place, LevelUpRewardType.Coin, EndlessMilestones.After(from).Coins));
        }
        At(FilledTime, () => milestone.Celebrate(Scope, NameOf(skin)));
        At(FilledTime, () => PayOnce(1));
    }

    static string NameOf(SkinData? skin)
    {
        var texts = Localization.Current;
        return skin == null
            ? $"+{Grouped(Grants.Owed(Place))} {texts[Localization.KeyEndlessMilestoneCurrency]}"
            : $"{texts[Localization.KeyEndlessMilestoneUnlockedLabel]} {texts[skin.LocalizedName]}";
    }

    protected override void Pay(int times)
    {
        Grants.Pay(Place, milestone.Middle, $"lvl_{Contexts.game.endlessLevel.Value + 1}");
    }

    protected override void Leave() => Continue();

    protected override void Skip() => Continue();

    void Continue()
    {
        if (isLeaving)
            return;
        isLeaving = true;
        LevelCompleteHelper.Continue(StartNextLevel, new AdCallParameters("endless_LevelUp", ""));
    }

    void StartNextLevel()
    {
        // The player may have left the pile meanwhile.
        if (EndlessService.IsEndlessModeActive(Contexts))
            EndlessService.StartEndlessLevel(Contexts.game);
        Close();
    }
}
