using Tormel.Game.Base.App;
using Tormel.Game.Blocks.Levels.Openers;

namespace Tormel.Game.Features.Modes.ScavengerHunt;

/// <summary>Things that are hidden in the pile.</summary>
sealed class ScavengerHuntFeature : Feature
{
    readonly GameContext game;
    Opener? invitation;

    public ScavengerHuntFeature(Contexts contexts)
    {
        game = contexts.game;
        Add(new FollowAttemptsSystem());
        Add(
            new AtStart(() =>
                invitation = LevelOpeners.Add(
                    40,
                    static () => ScavengerHuntService.IsDue,
                    ScavengerHuntService.Offer
                )
            )
        );
        Add(
            game.On(GameMatcher.ClickedBlock.Added(), static _ => ScavengerHuntService.StartClock())
        );
        Add(game.On(GameMatcher.StartLevel.Added(), static _ => ScavengerHuntService.Resume()));
        Add(game.On(GameMatcher.MovedOut.Added(), CollectOrOffer));
        Add(game.On(GameMatcher.ScavengerHuntActive.Added(), ShowOverlay));
        Add(
            contexts.brisquell.On(BrisquellMatcher.BrisquellGameActive.Added(), static _ =>
                ScavengerHuntService.End()
            )
        );
    }

    void CollectOrOffer(List<GameEntity> blocks)
    {
        foreach (var block in blocks)
            if (block.hasScavengerHuntBlockBridge)
                ScavengerHuntService.Collect(block);
        ScavengerHuntService.Save();
        invitation?.Ask();
    }

    void ShowOverlay(List<GameEntity> entities)
    {
        if (game.scavengerHuntOverlayEntity == null)
            game.Show<ScavengerHuntOverlay>().isScavengerHuntOverlay = true;
    }

    sealed class FollowAttemptsSystem : IInitializeSystem, ITearDownSystem
    {
        static AppPausedService Pauses => CorvaneService.Instance.AppPausedService;

        public void Initialize()
        {
            LevelService.AttemptOver += ScavengerHuntService.Leave;
            LevelService.WentOn += ScavengerHuntService.Save;
            Pauses.PauseChanged += NoteTime;
        }

        public void TearDown() => Pauses.PauseChanged -= NoteTime;

        /// <summary>The game may be about to quit.</summary>
        static void NoteTime(bool isPaused) => ScavengerHuntService.Save();
    }
}
