/*
 * Shows a race card on the game screen while a race is on or its result waits. Link signs up for
 * the race's events and fills the view once for a race that is already running. A change of status
 * builds the card anew, while a mere change of standings only moves its marks.
 */
using Tormel.Game.Blocks.Interface;

namespace Tormel.Game.Features.Challenges.DailyRace;

/// <summary>The race beside the pile, for as long as it is on.</summary>
sealed class DailyRaceBarView
    : FadingGameUiView,
        IAnyDailyRaceNeedUpdateListener,
        IAnyDailyRaceStatusListener,
        IAnyOpenDailyRaceExtendableUiListener,
        IAnyCloseDailyRaceExtendableUiListener
{
    /// <summary>
    /// Null while no race is on, so the handlers do nothing then.
    /// </summary>
    RaceCard? card;

    public override bool IsVisible => base.IsVisible && DailyRaceService.IsOn;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        Scope.Listen<IAnyDailyRaceNeedUpdateListener>(this);
        Scope.Listen<IAnyDailyRaceStatusListener>(this);
        Scope.Listen<IAnyOpenDailyRaceExtendableUiListener>(this);
        Scope.Listen<IAnyCloseDailyRaceExtendableUiListener>(this);
        Refill();
    }

    public void OnAnyDailyRaceNeedUpdate(GameEntity entity) => card?.UpdateRank();

    /// <summary>Another race has other racers.</summary>
    public void OnAnyDailyRaceStatus(GameEntity entity, DailyRaceStatus value)
    {
        Refill();
        UpdateVisible();
    }

    public void OnAnyOpenDailyRaceExtendableUi(GameEntity entity) => card?.Open(true);

    public void OnAnyCloseDailyRaceExtendableUi(GameEntity entity) => card?.Open(false);

    void Refill()
    {
        // The old card goes first, else a second one would lie on the same spot.
        card?.Destroy();
        card = null;
        if (DailyRaceService.IsOn)
            Root.Put(card = new RaceCard().On(Spots.Race));
    }
}
