/*
 * Lays the cups of the present and the next league over each other and fades one while the other
 * fills. The league in the game state is still the old one here. Timer and skip both end in GoOn,
 * which opens the leagues popup, where the player's flag moves on.
 */
using Tormel.Game.Features.League.Week;

namespace Tormel.Game.Features.League.Popups;

/// <summary>The old cup turns into the next one. It needs no answer and leads on by itself.</summary>
[ViewAsset("LeaderboardLeagueUpPopupView")]
public sealed class LeaderboardLeagueRankUpPopupView : SimplePopup
{
    const float ChangeTime = 1;

    protected override Sound OpeningSound => Sound.RankUp;

    protected override void Build()
    {
        var league = Contexts.game.leaderboardCurrentLeague.Value;
        var old = CupOf(league);
        var next = CupOf(VellfairService.GetNextLeaderboardLeagueType());
        next.Filled = 0;
        var cups = new Element { SizeDelta = new(560) };
        cups.Put(old.At(new(0.5f)), next.At(new(0.5f)));
        Celebrate();
        Add(Kit.Celebration(Localization.KeyLeagueUpTitle), cups);
        At(0.25f, () => Timeline
                .In(Scope)
                // The new one rises in place of the old.
                .Then(
                    Tweens.Float(0, 1, ChangeTime, share => next.Filled = share).By(Ease.InOutSine)
                )
                .With(Tweens.Alpha(old, 0, ChangeTime))
                .Then(Tweens.PunchScale(cups, new(0.12f, 0.12f, 0), 0.4f, 4))
                .Unscaled = true);
        // The change runs from 0.25 to 1.25 and the punch until 1.65, so going on at 1.9 leaves
        // the new cup a quarter of a second at rest.
        At(ChangeTime + 0.9f, GoOn);
    }

    protected override void Skip() => GoOn();

    void GoOn()
    {
        Contexts.game.Open<LeaderboardLeaguesPopupView>().isLevelCompleteBlocker = true;
        Close();
    }

    static Picture CupOf(LeaderboardLeagueType league) =>
        new(LeaderboardService.GetLeagueSpecification(league).CupSprite) { SizeDelta = new(560) };
}
