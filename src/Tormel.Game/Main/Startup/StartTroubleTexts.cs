using Tormel.Game.Base.Loading;

namespace Tormel.Game.Main.Startup;

/// <summary>What is said when the game can't start. The tables of texts may be what is missing, so these stand here.</summary>
sealed record StartTroubleTexts(
    string Title,
    string Step,
    string Endless,
    string Failed,
    string SavedGame,
    string InUse,
    string FromLaterVersion,
    string Log,
    string Quit
)
{
    static readonly StartTroubleTexts english = new(
        "The game can’t start",
        "Start-up step “{0}”",
        "It never finishes.",
        "It failed: {0}",
        "The saved game",
        "Tormel is already running with it.",
        "A later version of Tormel has saved it, and only that version can go on with it.",
        "The log is in {0}",
        "Quit"
    );

    static readonly StartTroubleTexts german = new(
        "Das Spiel startet nicht",
        "Schritt „{0}“ beim Start",
        "Er wird nicht fertig.",
        "Er ist gescheitert: {0}",
        "Der Spielstand",
        "Tormel läuft schon und benutzt ihn.",
        "Er stammt aus einer neueren Version von Tormel. Nur sie kann ihn öffnen.",
        "Das Protokoll liegt in {0}",
        "Beenden"
    );

    static readonly StartTroubleTexts french = new(
        "Le jeu ne démarre pas",
        "Étape «\u00A0{0}\u00A0» du démarrage",
        "Elle ne se termine pas.",
        "Elle a échoué\u00A0: {0}",
        "La partie sauvegardée",
        "Tormel est déjà ouvert et s’en sert.",
        "Elle vient d’une version plus récente de Tormel, et seule celle-ci peut la reprendre.",
        "Le journal se trouve dans {0}",
        "Quitter"
    );

    /// <summary>In the language of the player's system.</summary>
    public static StartTroubleTexts Current =>
        Host.Current.Settings.Language switch
        {
            "German" => german,
            "French" => french,
            _ => english,
        };

    /// <summary>A file, the saved game, or a step of the start-up.</summary>
    public string Place(LoadingFailure failure) =>
        failure.Error switch
        {
            ContentException => failure.Place,
            StoreException => SavedGame,
            _ => Say(Step, failure.Step),
        };

    /// <summary>What is wrong in a file is told as the log has it: whoever can mend it reads that too.</summary>
    public string Reason(LoadingFailure failure) =>
        failure.Error switch
        {
            null => Endless,
            ContentException => failure.Reason,
            StoreException { Obstacle: StoreObstacle.InUse } => InUse,
            StoreException { Obstacle: StoreObstacle.FromLaterVersion } => FromLaterVersion,
            StoreException => failure.Reason,
            _ => Say(Failed, failure.Error.Message),
        };

    public static string Say(string text, string what) => text.Replace("{0}", what);
}
