using Tormel.Game.Base.Ui.Views;
using Tormel.Game.Features.Skins.Selection;

namespace Tormel.Game.Features.Progression.DailyRewards;

/// <summary>The row of days, and one button that takes everything that is open.</summary>
[ViewAsset("DailyRewardsScreen")]
public sealed class DailyRewardsPopup : Popup
{
    internal const float TimeToSee = 1.5f;
    const double HurryTime = 0.5;

    readonly List<DailyRewardTile> days = [];
    double? collectedAt;

    protected override void Build()
    {
        Contexts.gameState.isPause = true;
        collectedAt = null;
        days.Clear();
        for (var day = 0; day < DailyRewardsService.Rewards.Length; day++)
            days.Add(new DailyRewardTile(day));
        ShowCoins();
        Figure("mascot");
        Add(
            Kit.Heading(
                At(TitleTime, Kit.Title(Localization.KeyDailyRewardTitle)),
                At(SublineTime, Kit.Subtitle(Localization.KeyDailyRewardSubtitle))
            )
        );
        foreach (var row in days.Chunk(Math.Max(1, Configs.DailyRewards.MaxElementsPerRow)))
            Add(At(0.6f, SameHeight(row)));
        WayBack = Kit.MainButton(Localization.KeyDailyRewardClaim, Collect);
        Add(At(0.7f, WayBack, atOnce: true));
    }

    static Row SameHeight(DailyRewardTile[] tiles)
    {
        var row = Kit.Row(tiles);
        row.Across = Align.Stretch;
        return row;
    }

    /// <summary>Takes all there is; somebody who presses once more, and not by a double click, has seen enough.</summary>
    void Collect()
    {
        var now = Host.Current.Clock.UnscaledTime;
        if (collectedAt is { } before)
        {
            if (now - before > HurryTime)
                Close();
            return;
        }
        collectedAt = now;
        var bringsSkin = false;
        foreach (var day in days)
            bringsSkin |= day.Take();
        if (bringsSkin)
            Host.Current.Scope.After(
                TimeToSee,
                () => Contexts.game.Open<SkinScreenView>(),
                unscaled: true
            );
        Scope.After(TimeToSee, Close, unscaled: true);
    }

    public override void OnDestroyed(GameEntity entity)
    {
        Contexts.gameState.isPause = false;
        Contexts.game.isDailyRewardClaimed = true;
        base.OnDestroyed(entity);
    }
}
