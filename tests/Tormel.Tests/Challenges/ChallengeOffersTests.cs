using Tormel.Game.Features.Challenges.Levels;
using Tormel.Game.Features.Challenges.Offers;
using Xunit;

namespace Tormel.Tests.Challenges;

public sealed class ChallengeOffersTests
{
    [Fact]
    public void Each_challenge_is_offered_once_the_normal_ones_first()
    {
        var store = PlayedGame.At(9);
        store.SetString("CHALLENE_OFFER_POPUP_UNLOCKED_CHALLENGES_KEY", "0,3;x;0,5;101;101,1;");
        store.SetString("CHALLENE_OFFER_POPUP_OFFERED_CHALLENGES_KEY", "0,3;0,0;");
        using var played = new PlayedGame(store, """{ "ChallengeOfferPopup_Enabled": true }""");
        Assert.True(played.Player.Press("Not now", 20));
        Assert.Equal((ChallengeCategory.Timed, 1), ChallengeOfferPopupService.Next);
        played.Restart();
        Assert.True(played.Player.Press("Play", 20));
        Assert.True(played.Player.WaitFor(static () => ChallengesService.IsPlaying));
        Assert.Equal(ChallengeCategory.Timed, ChallengesService.CurrentCategory);
        Assert.Null(ChallengeOfferPopupService.Next);
    }
}
