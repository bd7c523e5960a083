using Tormel.Game.Blocks.Interface;

namespace Tormel.Game.Main.FeatureButtons;

/// <summary>
/// The ways into the rest of the game, beside the pile of the main track. They step back while a level is played, until
/// the player turns to one.
/// </summary>
[ViewAsset("GamePlaces")]
public sealed class PlacesView
    : FadingGameUiView,
        IAnyStartLevelListener,
        IAnyMovedOutListener,
        IAnyLevelCompleteListener,
        IAnyLevelFailedListener,
        IAnyModalClosedListener
{
    const float InPlay = 0.6f;
    const float StepBackTime = 0.5f;

    readonly Element wide = new("cards");
    readonly List<PlaceCard> cards = [];
    readonly Corners corners = new();
    bool isPlaying;

    protected override void Make()
    {
        wide.Fill();
        for (var i = 0; i < PlaceList.Cards.Length; i++)
            cards.Add(new PlaceCard(i).On(Spots.Card(i)));
        wide.Put([.. cards]);
        Root.Put(wide, corners);
    }

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        Scope.Listen<IAnyStartLevelListener>(this);
        Scope.Listen<IAnyMovedOutListener>(this);
        Scope.Listen<IAnyLevelCompleteListener>(this);
        Scope.Listen<IAnyLevelFailedListener>(this);
        Scope.Listen<IAnyModalClosedListener>(this);
        Scope.EveryStep(Step);
        MainScreen.Changed += Refill;
        MainScreen.FindButton = Find;
        Scope.OnEnd(() =>
        {
            MainScreen.Changed -= Refill;
            MainScreen.FindButton = null;
        });
        Refill();
    }

    public void OnAnyStartLevel(GameEntity entity, int value) => isPlaying = false;

    public void OnAnyMovedOut(GameEntity entity) => isPlaying = true;

    public void OnAnyLevelComplete(GameEntity entity) => isPlaying = false;

    public void OnAnyLevelFailed(GameEntity entity) => isPlaying = false;

    /// <summary>What was closed may have changed anything.</summary>
    public void OnAnyModalClosed(GameEntity entity)
    {
        Sign.LookAgain();
        Refresh();
    }

    Element? Find(Place place) =>
        corners.Find(place)
        ?? cards.Select(card => card.Find(place)).FirstOrDefault(static row => row != null)
            as Element;

    void Refill()
    {
        foreach (var card in cards)
            card.Refill();
        corners.Refill();
        Refresh();
    }

    void Refresh()
    {
        wide.Active = WindowForm.IsWide;
        corners.Active = !wide.Active;
        if (wide.Active)
            foreach (var card in cards)
                card.Refresh();
        else
            foreach (var button in corners.Buttons)
                button.Refresh();
    }

    void Step()
    {
        // Nobody sees them there.
        if (Contexts.sharedInstance.brisquell.isBrisquellGameActive)
            return;
        if (wide.Active != WindowForm.IsWide || Sign.IsTimeToLook)
            Refresh();
        foreach (var card in cards)
            StepBack(card, card.IsLookedAt);
        foreach (var button in corners.Buttons)
            StepBack(button, button.IsLookedAt);
    }

    void StepBack(Element element, bool isLookedAt)
    {
        var way = (1 - InPlay) / StepBackTime * Host.Current.Clock.Delta;
        element.Alpha =
            isPlaying && !isLookedAt
                ? Math.Max(InPlay, element.Alpha - way)
                : Math.Min(1, element.Alpha + way);
    }
}
