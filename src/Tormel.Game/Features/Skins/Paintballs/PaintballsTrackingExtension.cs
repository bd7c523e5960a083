namespace Tormel.Game.Features.Skins.Paintballs;

/// <summary>What the event log hears of the little worlds. Paint is called cubes there.</summary>
static class PaintballsTrackingExtension
{
    const string Currency = "paintcubes";

    static GameContext Game => Contexts.sharedInstance.game;

    static int Balance => PaintballsExtensions.GetPaintballsAmount();

    public static void TrackMetaOpen(this Tracking tracking)
    {
        var (spent, filled, left) = Stats();
        tracking.Track(
            version: 0,
            "building_meta_open",
            ("cubes_balance", Balance),
            ("cubes_spend", spent),
            ("item_collected", filled),
            ("item_remains", left),
            ("diorama", Game.paintballShownCategoryIndex.Value + 1)
        );
    }

    /// <param name="spent">Paint used since the screen was opened.</param>
    public static void TrackMetaClose(this Tracking tracking, int spent, int seconds)
    {
        var (_, filled, left) = Stats();
        tracking.Track(
            version: 0,
            "building_meta_closed",
            ("cubes_balance", Balance),
            ("cubes_spend", spent),
            ("item_remains", left),
            ("item_collected_total", filled),
            ("engagement_time_seconds", seconds),
            ("diorama", Game.paintballShownCategoryIndex.Value + 1)
        );
    }

    /// <summary>Paint that was poured without letting go.</summary>
    public static void TrackItemPainted(this Tracking tracking, int building, int spent)
    {
        var diorama = Game.paintballCurrentCategoryIndex.Value;
        tracking.TrackCurrencySpend(PaintballsExtensions.Place, spent, Balance, "", Currency);
        tracking.Track(
            version: 0,
            "meta_item_paint",
            ("item_name", Configs.Paintballs.Dioramas[diorama].Buildings[building].Model),
            ("item_order", building + 1),
            ("cubes_spend", spent),
            ("diorama", diorama + 1)
        );
    }

    public static void TrackPaintReceived(this Tracking tracking, int amount) =>
        tracking.TrackCurrencyReceived(
            LevelService.CurrentLevelType,
            amount,
            Balance,
            "",
            Currency
        );

    /// <summary>Paint in all little worlds, buildings that are full, and those that the present world still lacks.</summary>
    static (int Spent, int Filled, int Left) Stats()
    {
        var config = Configs.Paintballs;
        var (spent, filled, left) = (0, 0, 0);
        for (var diorama = 0; diorama < config.Dioramas.Count; diorama++)
        {
            var buildings = config.Dioramas[diorama].Buildings.Count;
            var index = PaintballsSaves.Index.Has(diorama) ? PaintballsSaves.Index[diorama] : -1;
            for (var building = 0; building < buildings; building++)
                if (building < index)
                {
                    filled++;
                    spent += config.GetPrice(building, diorama);
                }
            if (index < buildings)
                spent += PaintballsSaves.Fill[diorama];
            if (diorama == Game.paintballCurrentCategoryIndex.Value)
                left = buildings - Math.Max(0, index);
        }
        return (spent, filled, left);
    }
}
