namespace Tormel.Game.Challenges.Offers;

/// <summary>Offers a challenge between two levels.</summary>
sealed class ChallengeOfferPopupFeature : Feature
{
    public ChallengeOfferPopupFeature(Contexts contexts) { }
}
