using Tormel.Engine;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Features.Modes.Framework;
using Tormel.Game.Features.Modes.Offers;
using Tormel.Game.Main.Developer;
using Tormel.Scenes.Modes;

namespace Tormel.Scenes.Previews;

/// <summary>Each mode as a player goes through it: its beginning, its middle and both ends.</summary>
static class ModeScenes
{
    const int Level = 200;

    /// <summary>Later levels show more, and what explains the first ones doesn't cover them.</summary>
    const int ModeLevel = 5;

    const double SecondsPerTap = 0.7;

    static readonly (string Name, int Taps, ModePlayer Player)[] modes =
    [
        ("letters", 5, new LetterPlayer()),
        ("colours", 5, new ColorPlayer()),
        ("pairs", 5, new PairPlayer()),
        ("match", 5, new MatchPlayer()),
        ("fire", 12, new FirePlayer()),
        ("race", 9, new RacePlayer()),
    ];

    static GameContext World => Contexts.sharedInstance.game;

    [Shown]
    public static IEnumerable<Preview> List =>
        modes.SelectMany(static mode =>
            new (string Part, Action<Player> Play)[]
            {
                ("start", player => Begin(player, mode.Player)),
                ("play", player => PlaySome(player, mode.Player, mode.Taps)),
                ("won", player => End(player, mode.Player, isWon: true)),
                ("lost", player => End(player, mode.Player, isWon: false)),
            }
                .Where(scene => scene.Part != "lost" || mode.Player.CanLose)
                .Select(scene => new Preview($"modes/{mode.Name}-{scene.Part}", Level, scene.Play))
        );

    /// <summary>The first visit, from the invitation on: a picture every two taps.</summary>
    [Shown]
    public static IEnumerable<Moment> FirstVisits =>
        modes.Select(static mode => new Moment(
            $"modes/{mode.Name}-first",
            Level,
            player => Invite(player, mode.Player),
            Frames: 24
        )
        {
            GoOn = player => GoOn(player, mode.Player),
        });

    static void Begin(Player player, ModePlayer mode)
    {
        mode.Learn(Host.Current.Store);
        player.WaitForLevel();
        mode.Begin(player, ModeLevel);
        player.WaitForQuietLevel();
    }

    static void PlaySome(Player player, ModePlayer mode, int taps)
    {
        Begin(player, mode);
        player.WaitFor(static () => !World.isPvpModeStartCountDownActive);
        for (var i = 0; i < taps; i++)
        {
            mode.PlayWell();
            player.Wait(SecondsPerTap);
        }
    }

    static void End(Player player, ModePlayer mode, bool isWon)
    {
        Begin(player, mode);
        if (isWon)
            mode.Win(player);
        else
            mode.Lose(player);
        player.WaitFor(static () => ModalService.Instance.HasAnyModalUi);
        player.Wait(3);
    }

    static void Invite(Player player, ModePlayer mode)
    {
        player.WaitForQuietLevel();
        GameModeOffers.Offer(mode.ModeId);
        player.Wait(1.5);
    }

    static void GoOn(Player player, ModePlayer mode)
    {
        for (var taps = 0; taps < 2; taps++)
        {
            var answers = player.Press("Play", 0) || player.GoOn() || player.CloseNote();
            if (!answers && AutoClosePopups.Top == null && IsPlaying(mode))
                mode.PlayWell();
            player.Wait(SecondsPerTap);
        }
    }

    static bool IsPlaying(ModePlayer mode) =>
        GameModeManagementService.IsActive(mode.ModeId)
        && World
            is {
                isAllFadeInComplete: true,
                isOverlayTutorialActive: false,
                isLevelComplete: false,
                isLevelFailed: false
            };
}
