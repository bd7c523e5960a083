/*
 * Turns rewards into faces and lays up to three of them side by side in a Well, with a count of
 * the rest.
 */
using Tormel.Game.BattlePass.Rewards;

namespace Tormel.Game.BattlePass.Popups;

/// <summary>A few rewards side by side, and how many more there are.</summary>
static class PrizeRow
{
    const int Most = 3;

    public static Well Of(IEnumerable<BattlePassEntity> rewards)
    {
        // A claimed reward is asked for its face as taken, or it could show the coins given
        // instead. The array runs the query once for both uses.
        var all = rewards
            .Select(static reward =>
                reward.battlePassRewardData.Value.GetFace(
                    reward.battlePassRewardState.Value == RewardState.Claimed
                )
            )
            .ToArray();
        var row = Kit.Well();
        foreach (var (picture, text) in all.Take(Most))
            row.Put(
                Kit.Column(
                        Kit.Icon(picture, 120),
                        Kit.Text(text, new(38, FontWeight.Black, Tones.Ink), TextAlign.Center)
                    )
                    .Growing()
            );
        // Five rewards give three faces and "+2"; three or fewer give no count.
        if (all.Length > Most)
            row.Put(Kit.CardTitle($"+{all.Length - Most}"));
        return row;
    }
}
