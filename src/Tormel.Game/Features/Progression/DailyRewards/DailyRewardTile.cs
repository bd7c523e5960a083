namespace Tormel.Game.Features.Progression.DailyRewards;

/// <summary>One day: still closed, ready to take, or taken.</summary>
sealed class DailyRewardTile : PrizeTile
{
    readonly int day;

    /// <param name="takeAll">An open day that is pressed does what the popup's button does.</param>
    public DailyRewardTile(int day, Action takeAll)
        : base(PictureOf(day), AmountOf(day), takeAll)
    {
        this.day = day;
        Width = 178;
        MinSize = new(178, 232);
        Caption = DailyRewardsService.CanTake(day)
            ? Localization.KeyDailyRewardClaimGift
            : NameOf(day);
        State =
            DailyRewardsService.IsTaken(day) ? PrizeState.Taken
            : DailyRewardsService.CanTake(day) ? PrizeState.Open
            : PrizeState.Locked;
    }

    /// <summary>Hands over what is ready.</summary>
    /// <returns>It was a skin.</returns>
    public bool Take()
    {
        if (DailyRewardsService.Take(day, Middle) is not { } treasure)
            return false;
        Reveal(treasure.Picture, treasure.Name);
        Caption = NameOf(day);
        return treasure.SkinId != null;
    }

    static string NameOf(int day) => Localization.Current.DailyRewardDayLabel($"{day + 1}");

    static string PictureOf(int day) => DailyRewardsService.BringsSkin(day) ? "gift" : "coins";

    static string AmountOf(int day) =>
        DailyRewardsService.BringsSkin(day)
            ? Localization.KeyDailyRewardSkin
            : Localization.Current.DailyRewardCoinBonusLabel(
                $"{DailyRewardsService.Rewards[day].Coins}"
            );
}
