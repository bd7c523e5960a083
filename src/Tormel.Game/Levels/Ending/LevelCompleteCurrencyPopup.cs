using Tormel.Game.Progression.Rank;
using Tormel.Game.Ui.Views;
using static Tormel.Game.Ui.Kit;

namespace Tormel.Game.Levels.Ending;

/// <summary>
/// The end of a won level with its coins. They fly to the player while the popup opens. Where a break can multiply them
/// they wait for the answer, and are paid when the popup closes at the latest.
/// </summary>
[ViewAsset(Asset)]
public sealed class LevelCompleteCurrencyPopup : LevelCompletePopup
{
    public const string Asset = "Tormel LevelCompleteCurrencyPopup";

    Element coins = null!;
    int level;

    protected override float ContinueTime => 1.6f;

    protected override void AddRewards()
    {
        level = LevelService.CurrentLevel;
        coins = Coins(LevelEndCoins.Amount, isGain: true);
        var isPaid = LevelEndCoins.Amount > 0;
        if (isPaid)
        {
            ShowCoins();
            Add(Pop(1, Reward(coins)));
        }
        if (NormalLevelUpBarService.IsUnlocked)
            AddNextRank();
        if (!isPaid)
            return;
        if (MoreCoinsButton.IsOffered)
            Add(At(1.4f, new MoreCoinsButton(level)));
        else
            At(1.4f, Pay);
    }

    public override void OnDestroyed(GameEntity entity)
    {
        Pay();
        base.OnDestroyed(entity);
    }

    void AddNextRank()
    {
        var rank = new NextRankRow();
        Add(At(1.2f, rank));
        At(1.4f, rank.FillUp);
    }

    void Pay() => LevelEndCoins.Pay(level, coins.ScreenRect.Center);
}
