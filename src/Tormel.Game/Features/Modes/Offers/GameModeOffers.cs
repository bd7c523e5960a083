namespace Tormel.Game.Features.Modes.Offers;

/// <summary>Invites the player to a mode.</summary>
public static class GameModeOffers
{
    /// <param name="requireRvToPlay">It starts only after a short break.</param>
    public static void Offer(string modeId, bool requireRvToPlay = false) =>
        Contexts
            .sharedInstance.game.CreateEntity()
            .AddShowGameModeOfferPopup(Configs.GameModesGlobal.Get(modeId), requireRvToPlay);
}
