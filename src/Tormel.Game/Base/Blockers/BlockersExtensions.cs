using Tormel.Game.Base.Splash;

namespace Tormel.Game.Base.Blockers;

public static class BlockersExtensions
{
    extension(GameContext game)
    {
        /// <summary>What hides the game's interface.</summary>
        public Blockers<object> uiBlockers =>
            new(game.hasGameUiBlockers ? game.gameUiBlockers.Value : [], reasons =>
                game.ReplaceGameUiBlockers(reasons)
            );

        /// <summary>What hides the main track's interface.</summary>
        public Blockers<object> defaultUiBlockers =>
            new(game.hasDefaultGameUiBlockers ? game.defaultGameUiBlockers.Value : [], reasons =>
                game.ReplaceDefaultGameUiBlockers(reasons)
            );
    }

    extension(AppContext app)
    {
        /// <summary>What needs the place of the splash screen.</summary>
        public Blockers<SplashScreenBlockerReason> splashBlockers =>
            new(app.hasSplashScreenBlockers ? app.splashScreenBlockers.Value : [], reasons =>
                app.ReplaceSplashScreenBlockers(reasons)
            );
    }
}
