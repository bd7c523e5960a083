using Tormel.Game.Blocks.Skins;
using Tormel.Game.Features.League.EndlessRanking;
using Tormel.Game.Features.MainTrack.Ending;
using Tormel.Game.Features.Skins.Collection;
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.Modes.Endless.LevelUp;

/// <summary>A new endless level: the way to the next prize, the climb in the all-time list, and the player's goals.</summary>
[ViewAsset("EndlessLevelUpLeaderboardPopup")]
sealed class EndlessLevelUpMilestonePopupView : LevelCompletePopup
{
    const string PrizePlace = "endless_milestone";
    const float MilestoneTime = 0.5f;
    const float FillTime = MilestoneTime + 0.2f;
    const float FilledTime = FillTime + MilestoneProgressView.FillSeconds;
    const float ListTime = 0.7f;
    const float GoalsTime = 0.9f;

    MilestoneProgressView milestone = null!;

    /// <summary>Nobody has to wait for the list to climb.</summary>
    protected override float ContinueTime => 0.7f;

    protected override float FigureSize => 400;

    protected override string Subline =>
        Localization.Current.EndlessLevelUpDescription($"{Contexts.game.endlessLevel.Value + 1}");

    protected override AdCallParameters Place => new("endless_LevelUp", "");

    protected override void AddRewards()
    {
        AddMilestone();
        var list = new EndlessLeaderboardView();
        Add(At(ListTime, list));
        At(FilledTime, () => list.Climb(Scope));
        AddGoals(GoalsTime);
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
            Grants.Owe(
                new(PrizePlace, LevelUpRewardType.Coin, EndlessMilestones.After(from).Coins)
            );
        }
        At(FilledTime, () => milestone.Celebrate(Scope, NameOf(skin)));
        At(FilledTime, () => PayOnce(1));
    }

    static string NameOf(SkinData? skin)
    {
        var texts = Localization.Current;
        return skin == null
            ? $"+{Grouped(Grants.Owed(PrizePlace))} {texts[Localization.KeyEndlessMilestoneCurrency]}"
            : $"{texts[Localization.KeyEndlessMilestoneUnlockedLabel]} {texts[skin.LocalizedName]}";
    }

    protected override void Pay(int times) =>
        Grants.Pay(PrizePlace, milestone.Middle, $"lvl_{Contexts.game.endlessLevel.Value + 1}");

    /// <summary>The player may have left the pile meanwhile.</summary>
    protected override void GoOn()
    {
        if (EndlessService.IsEndlessModeActive(Contexts))
            EndlessService.StartEndlessLevel(Contexts.game);
        Close();
    }
}
