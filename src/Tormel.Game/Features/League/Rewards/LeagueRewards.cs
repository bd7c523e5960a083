using Tormel.Game.Blocks.Skins;
using Tormel.Game.Features.League.Week;
using Tormel.Game.Features.Progression.MysteryBox;
using Tormel.Game.Features.Skins.Collection;

namespace Tormel.Game.Features.League.Rewards;

/// <summary>What a league brings to who reaches it.</summary>
public static class LeagueRewards
{
    /// <summary>Coins instead of a skin when the player has them all.</summary>
    const int SkinFallback = 1000;

    static GameContext Game => Contexts.sharedInstance.game;

    /// <summary>
    /// Moves the player into the next league. What that brings is owed from the same moment on, and so can neither be lost
    /// nor come twice.
    /// </summary>
    public static void LeagueUp()
    {
        Tracking.Instance.TrackLeaderboardLeagueUp();
        var next = Game.leaderboardCurrentLeague.Value + 1;
        var place = PlaceOf(next);
        var league = LeaderboardService.GetAttributes(next);
        var coins = league.CoinRewardAmount;
        var rewards = new List<LeaderboardReward>();
        switch (league.SpecialReward)
        {
            case { RewardType: LeaderboardRewardType.Skin } special
                when GiveSkin(special.RewardId, next) is { } skin:
                rewards.Add(new(LeaderboardRewardType.Skin, skin, 1));
                break;
            case { RewardType: LeaderboardRewardType.Skin }:
                coins += SkinFallback;
                break;
            case { RewardType: LeaderboardRewardType.Puzzle }
                when MysteryBoxService.GiveOne(LevelUpRewardType.Puzzle, place) != null:
                rewards.Add(new(LeaderboardRewardType.Puzzle, "", 1));
                break;
        }
        rewards.Add(new(LeaderboardRewardType.Currency, "", coins));
        Grants.Owe(new(place, LevelUpRewardType.Coin, coins, (int)next));
        Game.ReplaceLeaderboardRewardResult(rewards);
        Remember(rewards, coins, next);

        Game.isLeaderboardReadyToLeagueUp = false;
        Game.ReplaceLeaderboardCurrentLeague(next);
        Game.ReplaceLeaderboardCurrentRank(RandomService.Game.Int(997, 1001));
        Game.ReplaceLeaderboardRankDecreaseAmount(0);
        // The next list begins with a first climb.
        Game.ReplaceLeaderboardRankIncreaseAmount(RandomService.Game.Int(10, 15));
    }

    /// <summary>The player has come far enough for the next league, and isn't there yet.</summary>
    public static bool IsNextLeagueOpen =>
        Game.leaderboardCurrentLeague.Value != LeaderboardLeagueType.Diamond
        && Game.leaderboardCurrentRank.Value <= LeagueRanks.LeagueUp;

    /// <summary>Coins for the present league that the player hasn't got yet.</summary>
    public static int Owed => Grants.Owed(PlaceOf(Game.leaderboardCurrentLeague.Value));

    /// <summary>Pays them; they fly from a point of the screen.</summary>
    public static void HandOver(Vector2 from)
    {
        var league = Game.leaderboardCurrentLeague.Value;
        Grants.Pay(PlaceOf(league), from, "coins", (int)league);
    }

    /// <summary>Prizes are named after the league that was left for them.</summary>
    static string PlaceOf(LeaderboardLeagueType league) =>
        "vellfair_" + LeaderboardTrackingExtension.NameOf(league - 1);

    /// <summary>What was won in this week, for its end.</summary>
    public static void Remember(LeaderboardClaimedRewards claimed, int league)
    {
        Game.ReplaceLeaderboardWeeklyClaimStatus(claimed, league);
        LeagueSaves.ClaimedCoins.Value = claimed.CoinAmount;
        LeagueSaves.ClaimedPuzzles.Value = claimed.PuzzlePieces;
        LeagueSaves.ClaimedSkin.Value = claimed.SkinId;
        LeagueSaves.ClaimedLeagues.Value = league;
    }

    static void Remember(List<LeaderboardReward> rewards, int coins, LeaderboardLeagueType league)
    {
        var before = Game.leaderboardWeeklyClaimStatus.ClaimedRewards;
        var skin = rewards.Find(static reward => reward.RewardType == LeaderboardRewardType.Skin);
        Remember(
            new(
                before.CoinAmount + coins,
                before.PuzzlePieces
                    + rewards.Count(static reward =>
                        reward.RewardType == LeaderboardRewardType.Puzzle
                    ),
                before.SkinId.Length > 0 ? before.SkinId : skin?.Id ?? ""
            ),
            (int)league
        );
    }

    /// <param name="kind">The way in which such skins are won.</param>
    static string? GiveSkin(string kind, LeaderboardLeagueType league)
    {
        if (
            !Enum.TryParse<SkinUnlockType>(kind, ignoreCase: true, out var type)
            || SkinService.GetLockedSkins(type) is not { Length: > 0 } locked
        )
            return null;
        var skin = RandomService.Game.Element(locked);
        skin.PurchaseTypeTrackingOverride =
            "vellfair_" + LeaderboardTrackingExtension.NameOf(league);
        SkinService.Unlock(Game.GetEntityWithSkinId(skin.Id)!);
        return skin.Id;
    }
}
