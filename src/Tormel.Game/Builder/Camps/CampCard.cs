/*
 * Shows one finished board as a store card and keeps it in step with its camp entity. The button
 * raises an upgrade request on the entity; CampFeature takes the payment and sets the new level,
 * and Refresh then finds it there. The camp's level, income and cost are read from the entity, the
 * next level's income from the board's config.
 */
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Formats;
using Tormel.Game.Builder.Panels;
using Tormel.Game.Builder.Store;

namespace Tormel.Game.Builder.Camps;

/// <summary>A finished board: its wonder, what it makes, and what the next level brings and costs.</summary>
sealed class CampCard : StoreCard
{
    readonly BoardMapData board;
    readonly BrisquellEntity camp;
    readonly PriceButton button;
    readonly Pips pips;
    /// <summary>
    /// No level drawn yet: at -1 the first Refresh fills in the texts without the punch.
    /// </summary>
    int shown = -1;

    public CampCard(Contexts contexts, BoardMapData board, BrisquellEntity camp)
        : this(
            contexts,
            board,
            camp,
            new(() => camp.isBrisquellRequestCampLevelUpgrade = true),
            new(board.Quest!.CampLevels.Count)
        ) { }

    /// <summary>
    /// The public constructor makes button and pips first, because the base constructor and the
    /// fields need the same two objects.
    /// </summary>
    CampCard(
        Contexts contexts,
        BoardMapData board,
        BrisquellEntity camp,
        PriceButton button,
        Pips pips
    )
        : base(
            new Toy("builder/" + board.Quest!.TargetId, 156),
            NameOf(contexts, board),
            "",
            button,
            pips
        )
    {
        (this.board, this.camp, this.button, this.pips) = (board, camp, button, pips);
        button.WhyNot = () =>
            camp.isUpgradeMaxed
                ? Localization.KeyBuilderIdleBest
                : Localization.KeyBuilderStoreShort;
        Add(new Refreshing(Refresh));
    }

    /// <summary>Boards are called by their wonder.</summary>
    public static string NameOf(Contexts contexts, BoardMapData board) =>
        contexts.brisquell.configMap.BoardObjectConfigs[board.Quest!.TargetId].Name;

    void Refresh()
    {
        if (!camp.hasBrisquellCampObject)
            return;
        // Set before the early return below, since what the player can afford changes while the
        // level stays the same.
        button.IsEnabled = camp is { isAffordable: true, isUpgradeMaxed: false };
        var level = camp.brisquellCampObject.Level;
        if (level == shown)
            return;
        if (shown >= 0)
            Timeline.In(Host.Current.Scope).Then(Tweens.PunchScale(this, new(0.04f), 0.5f, 4));
        shown = level;
        // Levels count from 0, so level 0 lights one pip.
        pips.Lit = level + 1;
        var now = CampService.FormatIncome((double)camp.brisquellCampIncome.Value);
        if (camp.isUpgradeMaxed)
        {
            Text = now;
            button.Show("check", "");
            return;
        }
        // In range, because SetLevel marks the last level as maxed. The card shows the gain: 120
        // an hour now and 180 next gives 60, which FormatIncome turns into 1 a minute.
        var next = board.Quest!.CampLevels[level + 1].Reward.AsBigInt();
        Text = Localization.Current.BuilderCampNext(
            now,
            CampService.FormatIncome((double)(next - camp.brisquellCampIncome.Value))
        );
        button.Show(camp.upgradeCost.Type, camp.upgradeCost.Value);
    }
}
