using Tormel.Game.Features.League.Lists;

namespace Tormel.Game.Features.League.EndlessRanking;

/// <summary>One line of the all-time list, with the block that the player wears.</summary>
sealed class EndlessLeaderBoardItemView : RankLine
{
    const float IconSize = 84;

    readonly Picture icon;

    public EndlessLeaderBoardItemView()
        : this(new Picture("blocks") { SizeDelta = new(IconSize) }) { }

    EndlessLeaderBoardItemView(Picture icon)
        : base(icon) => this.icon = icon;

    public void Show(int rank, LeaderboardPlayerData player, bool isOwn = false)
    {
        icon.Sprite = player.Icon ?? "blocks";
        Show(rank, player.Name, player.Score, isOwn);
    }
}
