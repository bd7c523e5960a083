using Tormel.Game.Features.Skins.Selection;

namespace Tormel.Game.Features.Progression.DailyRewards;

/// <summary>The row of days, and one button that takes everything that is open.</summary>
[ViewAsset("DailyRewardsScreen")]
public sealed class DailyRewardsPopup : RewardPopup
{
    internal const float TimeToSee = 1.5f;

    readonly List<DailyRewardTile> days = [];
    bool bringsSkin;

    protected override float SecondsToSee => TimeToSee;

    protected override void Build()
    {
        Contexts.gameState.isPause = true;
        bringsSkin = false;
        days.Clear();
        for (var day = 0; day < DailyRewardsService.Rewards.Length; day++)
            days.Add(new DailyRewardTile(day, () => PayAndClose(1)));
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
        Add(At(0.7f, Collect(Localization.KeyDailyRewardClaim), atOnce: true));
    }

    static Row SameHeight(DailyRewardTile[] tiles)
    {
        var row = Kit.Row(tiles);
        row.Across = Align.Stretch;
        return row;
    }

    /// <summary>Takes all there is.</summary>
    protected override void Pay(int times)
    {
        foreach (var day in days)
            bringsSkin |= day.Take();
    }

    /// <summary>A new skin is put on before the player's eyes.</summary>
    protected override void Leave()
    {
        if (bringsSkin)
            Contexts.game.Open<SkinScreenView>();
        bringsSkin = false;
        base.Leave();
    }

    public override void OnDestroyed(GameEntity entity)
    {
        Contexts.gameState.isPause = false;
        Contexts.game.isDailyRewardClaimed = true;
        base.OnDestroyed(entity);
    }
}
