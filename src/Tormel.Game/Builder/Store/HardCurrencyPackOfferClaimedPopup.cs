namespace Tormel.Game.Builder.Store;

/// <summary>The calendar of the month's gems. Today's are taken by looking at it.</summary>
[ViewAsset("HardCurrencyPackOfferClaimedPopup")]
public sealed class HardCurrencyPackOfferClaimedPopup : SimplePopup
{
    const int Columns = 6;

    readonly List<PrizeTile> days = [];
    UiButton restore = null!;

    protected override void Build()
    {
        days.Clear();
        var grid = new Grid(Columns) { Spacing = 14, RowSpacing = 14 };
        for (var i = 0; i < MonthPack.Length; i++)
        {
            var day = i;
            days.Add(
                new PrizeTile("gem", $"{MonthPack.Gems}", () => Claim(day), size: 56)
                {
                    Caption = $"{day + 1}",
                }
            );
            grid.Put(days[i]);
        }
        restore = Kit.Button(
                Restore,
                UiButtonStyle.Light,
                Kit.Icon("video", 64),
                Kit.CardTitle(Localization.KeyBuilderMonthRestore)
            )
            .Sized(720, 130);
        Add(Kit.Title(Localization.KeyBuilderMonthTitle), grid.Wide(784));
        if (MonthPack.Today < MonthPack.Length - 1)
            Add(
                Kit.Row(
                    Kit.Icon("clock", 52, Tones.Accent),
                    new CountdownLabel(MonthPack.NextDay, UiLabelStyle.Caption)
                )
            );
        Add(restore);
        CloseButton();
        Refresh();
        if (MonthPack.Today >= 0 && MonthPack.Today < MonthPack.Length)
            At(0.8f, () => Claim(MonthPack.Today));
    }

    void Refresh()
    {
        for (var day = 0; day < days.Count; day++)
        {
            var status = MonthPack.DayStatus(day);
            days[day].State = status switch
            {
                HardCurrencyPackRewardStatus.Claimed => PrizeState.Taken,
                HardCurrencyPackRewardStatus.Active or HardCurrencyPackRewardStatus.Restored =>
                    PrizeState.Open,
                _ => PrizeState.Locked,
            };
            days[day].Alpha = status == HardCurrencyPackRewardStatus.Lost ? 0.45f : 1;
        }
        restore.Active = MonthPack.CountOf(HardCurrencyPackRewardStatus.Lost) > 0;
    }

    void Claim(int day)
    {
        if (MonthPack.TryClaim(Contexts, day, days[day].Middle))
            Refresh();
    }

    /// <summary>The day missed last comes back first.</summary>
    void Restore() =>
        RewardOffer.Ask(
            restore,
            new AdCallParameters("brisquell", "bql_30days_hardcurrency", ""),
            () =>
            {
                var day = Math.Min(MonthPack.Today, MonthPack.Length) - 1;
                while (day > 0 && MonthPack.DayStatus(day) != HardCurrencyPackRewardStatus.Lost)
                    day--;
                MonthPack.Restore(Math.Max(0, day));
                if (IsLinked)
                    Refresh();
            }
        );
}
