using Tormel.Game.Blocks.Interface;
using Tormel.Game.Blocks.Levels;
using Tormel.Game.Blocks.Levels.Openers;

namespace Tormel.Game.Builder.Entry;

/// <summary>From a level of the puzzle on the builder is open: it has a button, and invites the player once.</summary>
sealed class BrisquellUnlockFeatureSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.CompletedLevels.Added()),
        IInitializeSystem
{
    const int OpenerOrder = 30;

    readonly FeatureButton button = new("home", Localization.KeyBuilderName, OpenGameSystem.Request)
    {
        OpensAt = static () => Configs.TormelBrisquell.UnlockLevel,
        HasNews = () => BuilderNews.IsAny(contexts),
    };

    public void Initialize()
    {
        if (!Configs.TormelBrisquell.Enabled)
            return;
        MainScreen.Add(Place.Builder, button);
        LevelOpeners.Add(
            OpenerOrder,
            () =>
                contexts.app is { isBrisquellGameAvailable: true, isBrisquellSeenByPlayer: false }
                && BrisquellOfferPopup.Seen.Value == 0,
            () =>
            {
                BrisquellOfferPopup.Seen.Value = 1;
                contexts.game.Open<BrisquellOfferPopup>();
            }
        );
    }

    protected override bool Filter(GameEntity entity) => entity.hasCompletedLevels;

    protected override void Execute(List<GameEntity> entities)
    {
        if (Configs.TormelBrisquell.Enabled && Unlocks.Reached(Configs.TormelBrisquell.UnlockLevel))
            contexts.app.isBrisquellGameAvailable = true;
    }
}
