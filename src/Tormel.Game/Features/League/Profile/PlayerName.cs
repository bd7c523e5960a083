namespace Tormel.Game.Features.League.Profile;

/// <summary>A name for a list of players. It counts with every letter; an empty one is the list's own word for the player.</summary>
public static class PlayerName
{
    public const string Default = "Player";

    /// <summary>Letters that fit into a line of the list.</summary>
    public const int Longest = 16;

    static GameContext Game => Contexts.sharedInstance.game;

    /// <summary>As the league's lists show it. Who has no name reads "You", in the language of the game.</summary>
    public static string Shown =>
        Game.leaderboardPlayerName.Value is var name and not Default
            ? name
            : Localization.Current.LeaderboardDefaultName;

    /// <summary>The name in the league.</summary>
    /// <param name="changed">Whoever shows it.</param>
    public static InputField Field(Action? changed = null) =>
        Field(Game.leaderboardPlayerName.Value, Default, name =>
        {
            Game.ReplaceLeaderboardPlayerName(name);
            changed?.Invoke();
        });

    /// <param name="fallback">For who has no name.</param>
    public static InputField Field(string name, string fallback, Action<string> change)
    {
        var field = new InputField
        {
            MaxLength = Longest,
            Hint = Localization.Current.LeaderboardDefaultName,
            Text = name == fallback ? "" : name,
        };
        field.Changed += text => change(string.IsNullOrWhiteSpace(text) ? fallback : text);
        return field;
    }
}
