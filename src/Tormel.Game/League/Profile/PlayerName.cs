namespace Tormel.Game.League.Profile;

/// <summary>The player's name in the league. It counts with every letter; an empty one is "Player".</summary>
public static class PlayerName
{
    public const string Default = "Player";

    /// <summary>Letters that fit into a line of the list.</summary>
    public const int Longest = 16;

    static GameContext Game => Contexts.sharedInstance.game;

    /// <param name="changed">Whoever shows the name.</param>
    public static InputField Field(Action? changed = null)
    {
        var name = Game.leaderboardPlayerName.Value;
        var field = new InputField
        {
            MaxLength = Longest,
            Hint = Default,
            Text = name == Default ? "" : name,
        };
        field.Changed += text =>
        {
            Game.ReplaceLeaderboardPlayerName(string.IsNullOrWhiteSpace(text) ? Default : text);
            changed?.Invoke();
        };
        return field;
    }
}
