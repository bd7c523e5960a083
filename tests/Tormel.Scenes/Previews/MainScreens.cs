using Tormel.Game.Blocks.Interface;

namespace Tormel.Scenes.Previews;

/// <summary>The main screen as it is at some level, with samples of what stands around the pile.</summary>
public static class MainScreens
{
    static readonly (
        Place Place,
        int Level,
        string Icon,
        string Name,
        string Note,
        bool News
    )[] places =
    [
        (Place.Season, 38, "ticket", "Season", "12 d", true),
        (Place.Calendar, 41, "calendar", "Calendar", "7 h", false),
        (Place.League, 62, "shield", "League", "412", false),
        (Place.DailyRace, 100, "crown", "Daily race", "2nd", false),
        (Place.Builder, 26, "hammer", "Builder", "", true),
        (Place.Puzzles, 28, "puzzle", "Puzzles", "", false),
        (Place.Dioramas, 50, "drop", "Dioramas", "380", false),
        (Place.Characters, 109, "happy", "Characters", "", false),
        (Place.Letters, 90, "book", "Letters", "", false),
        (Place.BotRace, 118, "team", "Bot race", "", false),
        (Place.Colours, 165, "blocks", "Colours", "", false),
    ];

    static readonly (PowerupType Type, int Level, string Icon, int Count)[] powerUps =
    [
        (PowerupType.Highlight, 7, "eye", 3),
        (PowerupType.BombV2, 12, "bomb", 2),
        (PowerupType.DrillV2, 19, "drill", 1),
        (PowerupType.Missile, 23, "rocket", 1),
        (PowerupType.Bomb, 127, "bomb-throw", 0),
    ];

    /// <summary>Adds what a player of this level has, as far as the game itself has nothing there yet.</summary>
    public static void AddSamples(int level)
    {
        foreach (var (place, opensAt, icon, name, note, news) in places)
            if (MainScreen.Get(place) == null && opensAt <= level)
                MainScreen.Add(
                    place,
                    new(icon, name, static () => { }) { Note = () => note, HasNews = () => news }
                );
        for (var i = 0; i < powerUps.Length; i++)
            if (MainScreen.PowerUps[i] == null && powerUps[i].Level <= level)
                Add(powerUps[i].Type, powerUps[i].Icon, powerUps[i].Count);
    }

    static void Add(PowerupType type, string icon, int count) => MainScreen.Add(type, () =>
        {
            var button = new ToolButton(icon) { Count = count };
            if (count == 0)
                button.Price = 100;
            button.AddClickListener(static _ => { });
            return button;
        });
}
