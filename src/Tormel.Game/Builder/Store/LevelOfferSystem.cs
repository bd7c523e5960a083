using Tormel.Game.Builder.Entry;

namespace Tormel.Game.Builder.Store;

/// <summary>
/// Opens an offer by itself when the player has reached its level. Each new level brings one at most, and so does each visit:
/// whoever has come far isn't met by all of them at once.
/// </summary>
/// <param name="isTime">Asked with the player's level in the builder; false once the offer was seen.</param>
sealed class LevelOfferSystem(Contexts contexts, Func<int, bool> isTime, Action open)
    : UnfilteredReactiveSystem<BrisquellEntity>(
        contexts.brisquell,
        BrisquellMatcher.PlayerLevel.Added()
    ),
        IInitializeSystem
{
    /// <summary>The new level is celebrated first.</summary>
    const double Pause = 2.5;

    /// <summary>The first of all offers that can may open.</summary>
    static bool isDue;

    static LevelOfferSystem() => Statics.OnReset(static () => isDue = false);

    public void Initialize()
    {
        isDue = false;
        BoardOpeners.Add(50, () => isDue && isTime(contexts.brisquell.playerLevel.Value), Open);
    }

    protected override void Trigger() =>
        BrisquellService.Instance.Scope.After(
            Pause,
            static () => isDue = true,
            slot: "level offer"
        );

    void Open()
    {
        isDue = false;
        open();
    }
}
