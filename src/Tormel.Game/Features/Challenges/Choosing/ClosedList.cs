/*
 * Fills the place of a list that isn't open yet with a lock, the reason and a progress bar. The
 * bar counts completed normal challenges whichever category is closed, because GetUnlockCount is
 * set against that number.
 */
using Tormel.Game.Features.Challenges.Levels;
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.Challenges.Choosing;

/// <summary>What it takes to open a list of challenges, and how far the player is.</summary>
sealed class ClosedList : Panel
{
    public ClosedList(int category)
    {
        Spacing = 40;
        Padding = new(48, 64);
        // Categories other than Timed and Memory get the generic text.
        var reason = category switch
        {
            ChallengeCategory.Timed => Localization.KeyChallengeScreenTimeUnlock,
            ChallengeCategory.Memory => Localization.KeyChallengeScreenMemoryUnlock,
            _ => Localization.KeyChallengeScreenGenericUnlock,
        };
        this.Put(
            Emblem("lock"),
            Subtitle(reason),
            Progress(
                Localization.KeyChallengeScreenCompletedChallenges,
                ChallengesService.GetCompletedNormalChallengesCount(),
                ChallengesService.GetUnlockCount(category)
            )
        );
    }
}
