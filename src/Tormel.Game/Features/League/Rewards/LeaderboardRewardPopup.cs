using Tormel.Game.Features.League.Week;
using Tormel.Game.Features.Skins.Pictures;
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.League.Rewards;

/// <summary>The player is in the next league, and has what it brings.</summary>
[ViewAsset("TormelLeaderboardRewardPopupView")]
public sealed class LeaderboardRewardPopup : SimplePopup
{
    const float HandOverTime = 0.9f;

    Element coins = null!;

    protected override Sound OpeningSound => Sound.RankUp;

    protected override void Build()
    {
        LeagueRewards.LeagueUp();
        var league = Contexts.game.leaderboardCurrentLeague.Value;
        Celebrate();
        ShowCoins();
        Figure(LeaderboardService.GetLeagueSpecification(league).CupSprite);
        var row = new Row { Spacing = 24 };
        foreach (var reward in Contexts.game.leaderboardRewardResult.Value)
            row.Put(coins = TileOf(reward));
        Add(
            Heading(
                At(TitleTime, Title(LeagueTexts.NameOf(league))),
                At(SublineTime, Subtitle(Localization.KeyLeagueReached))
            ),
            Pop(0.6f, row),
            At(1.2f, MainAnswer(Localization.KeyAnswerCollect, CloseOthers))
        );
        At(HandOverTime, HandOver);
    }

    protected override void Skip() => HandOver();

    public override void OnDestroyed(GameEntity entity)
    {
        HandOver();
        base.OnDestroyed(entity);
    }

    void HandOver() => LeagueRewards.HandOver(coins?.ScreenRect.Center ?? new(540, 960));

    void CloseOthers() => Contexts.game.isLeaderboardCloseActivePanels = true;

    Well TileOf(LeaderboardReward reward) =>
        reward.RewardType switch
        {
            LeaderboardRewardType.Skin => Tile(
                SkinPicture.Of(Contexts.game.GetEntityWithSkinId(reward.Id)!.skinData.Value),
                Localization.KeyLeagueSkin
            ),
            LeaderboardRewardType.Puzzle => Tile("puzzle", "+1"),
            _ => Tile("coins", $"+{reward.Amount}"),
        };
}
