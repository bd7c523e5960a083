/*
 * Reports a screen view when the modal history changes or when an ad begins or ends. Both ways
 * lead to Track, which shortens what ScreenName returns and sends it with the active game's name.
 * TearDown has to undo what Initialize subscribed, or the ad event would keep calling this system.
 */
using Tormel.Game.Base.App;

namespace Tormel.Game.Base.Ui.Modals;

/// <summary>Notes which screen the player sees.</summary>
public sealed class TrackTopModalSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.ModalHistory.AddedOrRemoved()),
        IInitializeSystem,
        ITearDownSystem
{
    static readonly string[] wordsLeftOut = ["popup", "menu", "screen"];

    static AppPausedService Pauses => CorvaneService.Instance.AppPausedService;

    public void Initialize() => Pauses.ShowingAdChanged += AdChanged;

    public void TearDown() => Pauses.ShowingAdChanged -= AdChanged;

    protected override bool Filter(GameEntity entity) => true;

    protected override void Execute(List<GameEntity> entities) => Track();

    void AdChanged(bool isShowing) => Track();

    void Track()
    {
        var screen = ScreenName().Replace(" ", "", StringComparison.Ordinal);
        var game = contexts.app.activeGameEntity?.game.GameName;
        if (game != null)
            screen = screen.Replace(game.ToLowerInvariant(), "", StringComparison.Ordinal);
        // Matches by exact lower case, which ScreenName has already provided: "Shop Popup" goes
        // out as "shop".
        foreach (var word in wordsLeftOut)
            screen = screen.Replace(word, "", StringComparison.Ordinal);
        Tracking.Instance.TrackScreen(game, screen);
    }

    string ScreenName()
    {
        if (Pauses.IsShowingAd)
            return "ad";
        // The last entry is the top one; an empty history doesn't match the pattern and gives
        // "game".
        return contexts.game.hasModalHistory && contexts.game.modalHistory.Value is [.., var top]
            ? top.asset.Value.ToLowerInvariant()
            : "game";
    }
}
