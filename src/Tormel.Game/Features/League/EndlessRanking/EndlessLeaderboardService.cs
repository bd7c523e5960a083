using Tormel.Game.Base.Names;
using Tormel.Game.Blocks;
using Tormel.Game.Blocks.Skins;
using Tormel.Game.Features.Skins.Pictures;

namespace Tormel.Game.Features.League.EndlessRanking;

/// <summary>
/// The all-time list of the endless mode counts cleared blocks. The others in it don't exist: they are drawn around the
/// player whenever the list is shown, and the player's place is a number that is remembered.
/// </summary>
public static class EndlessLeaderboardService
{
    /// <summary>How far two players with the same blocks may be apart.</summary>
    const int RankSpread = 1000;

    static ITormelConfig Config => Configs.Tormel;

    public static int GetCurrentLeaderboardScore(Contexts contexts) =>
        contexts.game.hasEndlessClearedBlocks ? contexts.game.endlessClearedBlocks.Value : 0;

    /// <summary>The block that the player wears.</summary>
    public static string? GetCurrentLeaderboardIcon(Contexts contexts) =>
        contexts.game.GetEntityWithSkinSelected(SkinType.Blocks) is { } selected
        && contexts.game.GetEntityWithSkinId(selected.skinSelected.Id) is { } skin
            ? SkinPicture.Of(skin.skinData.Value)
            : null;

    /// <summary>The player's entry as it is now.</summary>
    public static LeaderboardPlayerData GenerateCurrentLeaderboardPlayer(Contexts contexts) =>
        new(
            contexts.game.hasLeaderboardPlayer
                ? contexts.game.leaderboardPlayer.Value.Name
                : Localization.Current.LeaderboardDefaultName,
            GetCurrentLeaderboardScore(contexts),
            GetCurrentLeaderboardIcon(contexts)
        );

    public static int GetCurrentLeaderboardRank(Contexts contexts)
    {
        if (!contexts.game.hasTormelLeaderboardRank)
            contexts.game.ReplaceTormelLeaderboardRank(GetDefaultRank(contexts, randomize: true));
        return contexts.game.tormelLeaderboardRank.Value;
    }

    /// <summary>The place that the player's blocks are worth.</summary>
    public static int GetDefaultRank(Contexts contexts, bool randomize)
    {
        var share = Math.Clamp(
            GetCurrentLeaderboardScore(contexts) / (float)Config.LeaderboardMaxStartingScore,
            0,
            1
        );
        var (low, high) = (Config.LeaderboardMinStartingRank, Config.LeaderboardMaxStartingRank);
        var rank = (int)(low + (high - low) * share);
        if (randomize)
            rank -= RandomService.Game.Int(0, RankSpread);
        return Math.Max(rank, 1);
    }

    /// <summary>Others have played in the meantime.</summary>
    public static int DecreaseRank(Contexts contexts, int rank) =>
        rank
        + RandomService.Game.Int(
            Config.LeaderboardRankDecreaseMin,
            Config.LeaderboardRankDecreaseMax
        );

    /// <summary>Somebody right above or below.</summary>
    /// <param name="minDelta1">Nobody with the same score.</param>
    public static LeaderboardPlayerData GetNextPlayer(
        Contexts contexts,
        LeaderboardPlayerData last,
        bool upwards,
        bool minDelta1 = false
    )
    {
        var least = Math.Max(Config.LeaderboardMinScoreDelta, minDelta1 ? 1 : 0);
        var delta = RandomService.Game.Int(least, Config.LeaderboardMaxScoreDelta);
        return GetRandomPlayer(contexts, Math.Max(last.Score + (upwards ? delta : -delta), 0));
    }

    public static LeaderboardPlayerData GetRandomPlayer(Contexts contexts, int score) =>
        new(NameGenerator.GetNameCustom(), score, GetIcon(RandomService.Game, contexts));

    /// <summary>One of the blocks that players can wear.</summary>
    public static string? GetIcon(IRandomService random, Contexts contexts)
    {
        var game = contexts.game;
        if (!game.hasLeaderboardIcons)
            game.ReplaceLeaderboardIcons([
                .. Configs.TormelSkins.GetSkins().OfType<BlockSkinData>().Select(SkinPicture.Of),
            ]);
        var icons = game.leaderboardIcons.Values;
        return icons.Length == 0 ? null : random.Element(icons);
    }
}
