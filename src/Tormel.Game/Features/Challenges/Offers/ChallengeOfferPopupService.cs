using System.Globalization;
using Tormel.Game.Features.Challenges.Levels;

namespace Tormel.Game.Features.Challenges.Offers;

/// <summary>Offers each challenge once, the earliest first. Two lists remember which ones have opened and which were offered.</summary>
public static class ChallengeOfferPopupService
{
    /// <summary>Saved as "0,4;101,2;": category and number.</summary>
    static readonly Saved<string> unlocked = new(
        "CHALLENE_OFFER_POPUP_UNLOCKED_CHALLENGES_KEY",
        ""
    );
    static readonly Saved<string> offered = new("CHALLENE_OFFER_POPUP_OFFERED_CHALLENGES_KEY", "");

    static readonly int[] categories =
    [
        ChallengeCategory.Normal,
        ChallengeCategory.Timed,
        ChallengeCategory.Memory,
    ];

    public static void SaveUnlockedChallenge(int category, int level) =>
        Save(unlocked, category, level);

    public static void SaveOfferedChallenge(int category, int level) =>
        Save(offered, category, level);

    /// <summary>The challenge whose turn it is.</summary>
    public static (int Category, int Level)? Next
    {
        get
        {
            foreach (var category in categories)
            {
                var open = GetSavedLevelsList(unlocked.Value, category)
                    .Except(GetSavedLevelsList(offered.Value, category))
                    .ToList();
                if (open.Count > 0)
                    return (category, open.Min());
            }
            return null;
        }
    }

    public static void TryShowOfferPopup()
    {
        if (Next is not var (category, level))
            return;
        Contexts
            .sharedInstance.game.Open<ChallengeOfferPopup>()
            .AddChallengeOfferPopup(category, level);
    }

    /// <summary>The numbers of one category, in the order in which they were saved. What can't be read is left out.</summary>
    public static IEnumerable<int> GetSavedLevelsList(string list, int category)
    {
        foreach (var entry in list.Split(';'))
            if (
                entry.Split(',') is [var first, var second, ..]
                && int.TryParse(first, CultureInfo.InvariantCulture, out var its)
                && int.TryParse(second, CultureInfo.InvariantCulture, out var level)
                && its == category
            )
                yield return level;
    }

    static void Save(Saved<string> list, int category, int level)
    {
        if (
            categories.Contains(category)
            && !GetSavedLevelsList(list.Value, category).Contains(level)
        )
            list.Value += FormattableString.Invariant($"{category},{level};");
    }
}
