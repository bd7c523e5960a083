/*
 * Builds a sample of the ranking around a fixed place, filled with Bronze rivals, above a field
 * for the player's name. The player's own line is kept aside while the list is made, so that the
 * field's callback can show it again with the new name.
 */
using Tormel.Game.Base.Region;
using Tormel.Game.Features.League.Profile;
using Tormel.Game.Features.League.Rivals;
using Tormel.Game.Features.League.Week;
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.League.Popups;

/// <summary>What the league is, where one begins, and under which name.</summary>
[ViewAsset("CustomLeaderboardIntroPopup")]
public sealed class LeaderboardIntroPopupView : SimplePopup
{
    const int SampleRank = 997;

    protected override void Build()
    {
        var game = Contexts.game;
        // Has to come before the lines are made, because ShowPlayer reads this flag; one that is
        // already set is kept.
        if (game.leaderboardPlayerFlagId.Value.Length == 0)
            game.ReplaceLeaderboardPlayerFlagId(LocaleService.Instance.Region.ToLowerInvariant());
        var rivals = new LeagueRivals(
            LeaderboardService.GetWeekStartDateTime(),
            LeaderboardLeagueType.Bronze
        );
        var list = new Column { Spacing = 10, Across = Align.Stretch };
        LeaderboardRankElementView player = null!;
        foreach (var rank in LeaderboardService.GetRanks(SampleRank, 5))
        {
            var row = new LeaderboardRankElementView();
            // The callback of the name field needs this line, so GetRanks must yield SampleRank
            // itself among its places.
            if (rank == SampleRank)
                (player = row).ShowPlayer(rank);
            else
                row.Show(rank, rivals.At(rank, SampleRank), 0);
            list.Put(row);
        }
        Figure("cup-gold", 420);
        Add(
            Heading(Title(Localization.KeyLeagueIntroTitle), Copy(Localization.KeyLeagueIntroText)),
            list,
            PlayerName.Field(() => player.ShowPlayer(SampleRank)).Sized(720, 110),
            MainAnswer(Localization.KeyAnswerPlay)
        );
    }
}
