namespace Tormel.Game.Features.Challenges.Offers;

/// <summary>Offers a new challenge in a popup. It is off: the badge on the dock says the same.</summary>
[Config("ChallengeOfferPopup")]
public interface IChallengeOfferPopupConfig
{
    [Remote]
    bool Enabled { get; }
}
