/*
 * Shows the weekly league as still previews and as two recorded moments. The previews go through
 * Stage, which makes a new interface with a fixed wallet, while the moments use the game of a
 * running level. Both then call FillIn for the same player in the silver league and change single
 * values before they open a popup. NamesSample stands apart and tests how unusual names look.
 */
using Tormel.Engine;
using Tormel.Engine.Maths;
using Tormel.Game.Base.Texts;
using Tormel.Game.Base.Ui;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Ui.Screens;
using Tormel.Game.Base.Ui.Views;
using Tormel.Game.Base.Wallet;
using Tormel.Game.Features.League.Popups;
using Tormel.Game.Features.League.Profile;
using Tormel.Game.Features.League.Rewards;
using Tormel.Game.Features.League.Week;

namespace Tormel.Scenes.Previews;

/// <summary>The weekly league from its introduction to the end of its week.</summary>
static class LeaguePreviews
{
    /// <summary>
    /// Place and climb open the same popup and differ only in the time: 1.6 seconds shows it on the
    /// way and 5 seconds when it has settled.
    /// </summary>
    [Shown]
    public static IEnumerable<Preview> List =>
        [
            new("league/intro", host => Open<LeaderboardIntroPopupView>(host)),
            new("league/place", host => Open<LeaderboardRankupPopupView>(host), 5),
            new("league/climb", host => Open<LeaderboardRankupPopupView>(host), 1.6),
            new("league/next league", host => Open<LeaderboardLeagueRankUpPopupView>(host), 1.1),
            new("league/leagues", host => Open<LeaderboardLeaguesPopupView>(host)),
            new("league/road", host => OpenAtTheTop(host), 1.6),
            new("league/prizes", host => Open<LeaderboardRewardPopup>(host), 3),
            new("league/week over", host => Open<LeaderboardLeagueWeekEndPopupView>(host)),
            new("league/profile", host => Open<LeaderboardProfilePopupView>(host)),
            new("league/names", host => Open<NamesSample>(host)),
        ];

    /// <summary>
    /// Both start on level 70. The climb covers about 5.4 seconds with 36 frames, the rise about
    /// 9.6 seconds with 48.
    /// </summary>
    [Shown]
    public static IReadOnlyList<Moment> Moments { get; } =
    [
        new("league-moves/climb", 70, Climb, Frames: 36, Interval: 0.15),
        new("league-moves/next-league", 70, RiseToSilver, Frames: 48, Interval: 0.2),
    ];

    static void Climb(Player player)
    {
        // The popup opens over a level at rest, so that nothing else moves in the frames.
        player.WaitForQuietLevel();
        var game = FillIn(Contexts.sharedInstance.game);
        game.Open<LeaderboardRankupPopupView>();
    }

    static void RiseToSilver(Player player)
    {
        player.WaitForQuietLevel();
        var game = FillIn(Contexts.sharedInstance.game);
        // Has to follow FillIn, which would put the player back to silver and rank 416.
        game.ReplaceLeaderboardCurrentLeague(LeaderboardLeagueType.Bronze);
        game.ReplaceLeaderboardCurrentRank(100);
        game.isLeaderboardReadyToLeagueUp = true;
        game.Open<LeaderboardRankupPopupView>();
    }

    static void OpenAtTheTop(Host host)
    {
        var game = Stage(host);
        // Set before the popup opens, since it decides what the popup shows as it is built.
        game.isLeaderboardReadyToLeagueUp = true;
        game.Open<LeaderboardLeaguesPopupView>();
    }

    /// <summary>
    /// Each call makes its own stage, so no preview sees what another one has changed.
    /// </summary>
    static void Open<T>(Host host)
        where T : ModalStageView, new() => Stage(host).Open<T>();

    /// <summary>A player in the middle of the silver league.</summary>
    static GameContext Stage(Host host)
    {
        RandomService.CreateRandomServices(4);
        WalletSaves.Coins.Value = 1240;
        return FillIn(new UiStage(host).Contexts.game);
    }

    static GameContext FillIn(GameContext game)
    {
        // Counted back from the host's clock, so the week is three days old whenever the preview
        // is made.
        game.ReplaceLeaderboardStartTime(Host.Current.Clock.Now.AddDays(-3));
        game.ReplaceLeaderboardCurrentLeague(LeaderboardLeagueType.Silver);
        game.ReplaceLeaderboardCurrentRank(416);
        game.ReplaceLeaderboardTotalMoveAmount(612);
        // An increase of 24 and a decrease of 0 give the popups a climb and no fall to show.
        game.ReplaceLeaderboardRankIncreaseAmount(24);
        game.ReplaceLeaderboardRankDecreaseAmount(0);
        game.ReplaceLeaderboardPlayerName("Robin");
        game.ReplaceLeaderboardPlayerFlagId("fr");
        game.ReplaceLeaderboardPlayerPercentage(int.MaxValue);
        game.ReplaceLeaderboardLifetimeJoins(3);
        game.ReplaceLeaderboardWeeklyClaimStatus(new(30, 1, ""), 1);
        game.showLeaderboardRank = true;
        return game;
    }

    /// <summary>Whatever players may call themselves, where it is typed and where it is listed.</summary>
    sealed class NamesSample : FullScreen
    {
        /// <summary>
        /// Long and wide names, characters made of several code units, right-to-left scripts, and
        /// one that looks like markup and should be shown as plain text.
        /// </summary>
        static readonly string[] names =
        [
            "Maximiliane von der Heide",
            "WWWWWWWWWWWWWWWW",
            "\ud83d\ude80 Zoë \ud83d\udc69\u200d\ud83d\ude80\ud83d\udc4d\ud83c\udffd",
            "\ud83d\ude80\ud83e\udd8a\u2764\ufe0f",
            "דנה כהן (12)",
            "محمد علي",
            "<b>Robin</b>",
            "山田 太郎",
        ];

        protected override string Title => Localization.KeyLeagueProfile;

        protected override void Build()
        {
            foreach (var name in names)
            {
                // The name goes through the input field first.
                var field = PlayerName
                    .Field(name, PlayerName.Default, static _ => { })
                    .Sized(784, 104);
                var row = new LeaderboardRankElementView();
                // Takes the text from the field and not from the array, so the row lists what the
                // field has made of the name. An even length marks the row as the player's own,
                // just to show both looks: the tagged name has 12 characters and is marked, the
                // first has 25 and is not.
                row.Show(416, new(field.Text, "fr"), 612, isOwn: name.Length % 2 == 0);
                Add(field, row);
            }
        }
    }
}
