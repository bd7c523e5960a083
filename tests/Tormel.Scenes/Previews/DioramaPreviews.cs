/*
 * Pictures the worlds that are filled with paint, from untouched to finished, and the act of
 * painting them. Previews prepare a context through Paint and then open the screen on it; moments
 * play the real game and set the same values on the shared context. World, building, fill and
 * paint are set before the screen opens.
 */
using Tormel.Engine;
using Tormel.Game.Base.Ui.Views;
using Tormel.Game.Base.Wallet;
using Tormel.Game.Features.Skins.Paintballs;

namespace Tormel.Scenes.Previews;

/// <summary>The little worlds that are filled with paint, half full and full, and what is said about them.</summary>
public static class DioramaPreviews
{
    [Shown]
    public static IEnumerable<Preview> List =>
        [
            Screen("harbour half", diorama: 0, buildings: 3, fill: 180),
            Screen("harbour full", diorama: 0, buildings: 6),
            Screen("funfair half", diorama: 1, buildings: 3, fill: 210),
            Screen("funfair full", diorama: 1, buildings: 6),
            Screen("space half", diorama: 2, buildings: 3, fill: 300),
            Screen("space full", diorama: 2, buildings: 6),
            new("dioramas/no paint", static host =>
                PaintballsScreen.Open(Paint(host, diorama: 0, buildings: 1, fill: 60, paint: 0))
            ),
            new("dioramas/tutorial", static host =>
            {
                // Paint marks the tutorial as finished, so the flag is taken back after it and
                // before the screen opens.
                var game = Paint(host, diorama: 0, buildings: 0, fill: 0);
                game.isPaintballsTutorialFinished = false;
                PaintballsScreen.Open(game);
            }),
            new("dioramas/introduction", static host =>
                LevelPopups.Open(host).Open<PaintballsSurfacingScreen>()
            ),
            new(
                "dioramas/building full",
                static host =>
                {
                    // Two buildings are done and the third is untouched, as just after filling
                    // one; the 50 coins for it are owed before the screen opens.
                    var game = Paint(host, diorama: 1, buildings: 2, fill: 0);
                    Grants.Owe(new("building_meta", LevelUpRewardType.Coin, 50));
                    PaintballsScreen.Open(game);
                },
                Seconds: 5
            ),
        ];

    /// <summary>
    /// Painting starts at 60 of 300 and goes on through the frames, while the last drops start at
    /// 270 and have only 30 to go.
    /// </summary>
    [Shown]
    public static IEnumerable<Moment> Moments =>
        [
            new("dioramas/painting", 60, static player => Begin(player, fill: 60), Interval: 0.1),
            new("dioramas/the way there", 60, Open, Interval: 0.06),
            new(
                "dioramas/last drops",
                60,
                static player => Begin(player, fill: 270),
                Frames: 18,
                Interval: 0.1
            ),
        ];

    /// <summary>
    /// Waits just a moment after opening, so the frames catch the passage to the screen and not its
    /// end.
    /// </summary>
    static void Open(Player player)
    {
        player.WaitForQuietLevel();
        var game = Contexts.sharedInstance.game;
        game.isPaintballsTutorialFinished = true;
        PaintballsScreen.Open(game);
        player.Wait(0.03);
    }

    /// <summary>Holds the button of the second building, which takes 300.</summary>
    static void Begin(Player player, int fill)
    {
        player.WaitForQuietLevel();
        var game = Contexts.sharedInstance.game;
        game.isPaintballsTutorialFinished = true;
        game.ReplacePaintballsCurrentItemIndex(1);
        game.ReplacePaintballsCurrentFillAmount(fill);
        // 500 is more than the 240 that are missing at a fill of 60, so the paint doesn't run out
        // before the building is full.
        CurrencyService.Add(CurrencyService.PaintballsId, 500);
        PaintballsScreen.Open(game);
        player.Wait(1);
        // The button is found by its English text once the screen has had a second to open. The
        // pointer isn't released here, so painting goes on while the frames are taken.
        Host.Current.Pointer.Press(player.FindButton("Hold to paint")!.Value);
        player.Wait(0.3);
    }

    /// <summary>A world on which there is much to paint.</summary>
    public static void OpenHalfFull(Host host) =>
        PaintballsScreen.Open(Paint(host, diorama: 1, buildings: 3, fill: 0, paint: 5000));

    /// <summary>
    /// The fill belongs to the building after the finished ones: 3 buildings with 180 means three
    /// done and the fourth begun. Full worlds leave it at 0.
    /// </summary>
    static Preview Screen(string name, int diorama, int buildings, int fill = 0) =>
        new($"dioramas/{name}", host =>
            PaintballsScreen.Open(Paint(host, diorama, buildings, fill))
        );

    /// <summary>
    /// The number of finished buildings serves as the index of the current one, as that counts from
    /// 0. Paint and coins are added to what the wallet holds, not set.
    /// </summary>
    static GameContext Paint(Host host, int diorama, int buildings, int fill, int paint = 318)
    {
        var game = LevelPopups.Open(host);
        game.isPaintballsTutorialFinished = true;
        game.ReplacePaintballCurrentCategoryIndex(diorama);
        game.ReplacePaintballsCurrentItemIndex(buildings);
        game.ReplacePaintballsCurrentFillAmount(fill);
        CurrencyService.Add(CurrencyService.PaintballsId, paint);
        CurrencyService.AddGoldCurrency(1240);
        return game;
    }
}
