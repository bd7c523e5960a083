/*
 * Adds a flag to the common line of a ranking and fills it for a rival or for the player.
 * ShowPlayer takes name, flag and moves from the current state, so it has to be called again after
 * any of them changes.
 */
using Tormel.Game.Base.Ui.Flags;
using Tormel.Game.Features.League.Lists;
using Tormel.Game.Features.League.Profile;
using Tormel.Game.Features.League.Rivals;

namespace Tormel.Game.Features.League.Popups;

/// <summary>One line of the league, with the player's flag and moves.</summary>
public sealed class LeaderboardRankElementView : RankLine
{
    readonly Flag flag;

    public LeaderboardRankElementView()
        : this(new Flag(width: 78)) { }

    /// <summary>
    /// The base constructor needs the flag before this class can set a field, so it is made one
    /// step earlier and passed through.
    /// </summary>
    LeaderboardRankElementView(Flag flag)
        : base(flag) => this.flag = flag;

    public void Show(int place, Rival rival, int moveCount, bool isOwn = false)
    {
        flag.Code = rival.Flag;
        Show(place, rival.Name, moveCount, isOwn);
    }

    /// <summary>The player's own line.</summary>
    public void ShowPlayer(int place)
    {
        var game = Contexts.sharedInstance.game;
        Show(
            place,
            new(PlayerName.Shown, game.leaderboardPlayerFlagId.Value),
            game.leaderboardTotalMoveAmount.Value,
            isOwn: true
        );
    }
}
