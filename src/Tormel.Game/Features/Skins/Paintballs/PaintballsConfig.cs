using System.Globalization;

namespace Tormel.Game.Features.Skins.Paintballs;

/// <summary>Paint that is won in levels colours in little worlds, building by building.</summary>
[Config("Paintballs", IsPreset = true)]
public interface IPaintballsConfig
{
    [Remote]
    bool Enable { get; }

    /// <summary>First level of the main track with paint, counted from 1.</summary>
    [Remote]
    int UnlockLevel { get; }

    /// <summary>Without effect: buildings have prices, levels have none.</summary>
    [Remote]
    int NormalLevelPrice { get; }

    /// <summary>Without effect: buildings have prices, levels have none.</summary>
    [Remote]
    int BossChallengeLevelPrice { get; }

    /// <summary>Paint for each building; worlds stand between semicolons.</summary>
    [Remote]
    string AllObjectPrices { get; }

    /// <summary>Coins for each building. The very first number is never paid.</summary>
    [Remote]
    string AllDioramaCoinRewards { get; }

    /// <summary>The little worlds in their order; all have as many buildings.</summary>
    IReadOnlyList<Diorama> Dioramas { get; }

    /// <summary>Paint to win before the first world can be coloured.</summary>
    int NumberOfBallsNeedToBeCollectedToUnlockTheFeature { get; }

    /// <summary>How fast a building takes on colour.</summary>
    float BuildingFillSpeed { get; }

    /// <summary>Seconds from the finished building to its coins.</summary>
    float CoinRewardPopupShowDelay { get; }
}

public static class PaintballsConfigExtensions
{
    const int Fallback = 100;

    extension(IPaintballsConfig config)
    {
        /// <summary>Paint that a building takes.</summary>
        public int GetPrice(int itemIndex, int categoryIndex) =>
            config.Read(config.AllObjectPrices, itemIndex, categoryIndex, "ObjectPrices");

        /// <summary>Coins for a building. It is asked for once the next one is due, so each pays the entry behind its own.</summary>
        public int GetCoinReward(int itemIndex, int categoryIndex) =>
            config.Read(
                config.AllDioramaCoinRewards,
                itemIndex,
                categoryIndex,
                "DioramaCoinsReward"
            );

        /// <summary>A number out of a list with a group for each little world. The last of a group also serves all that follow.</summary>
        public bool TryGetItemValue(
            string baseString,
            int itemIndex,
            int categoryIndex,
            out int result
        )
        {
            result = 0;
            if (baseString.Split(';').ElementAtOrDefault(categoryIndex) is not { } group)
                return false;
            var values = group.Split(',');
            return int.TryParse(
                values[Math.Clamp(itemIndex, 0, values.Length - 1)],
                NumberStyles.Integer,
                CultureInfo.InvariantCulture,
                out result
            );
        }

        int Read(string list, int itemIndex, int categoryIndex, string name)
        {
            if (config.TryGetItemValue(list, itemIndex, categoryIndex, out var value))
                return value;
            Log.Error($"Paintballs: Failed to parse {name}");
            return Fallback;
        }
    }
}
