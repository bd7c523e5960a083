namespace Tormel.Game.Challenges.DailyRace;

/// <summary>The race as the puzzle game has it: ranks are its goals. It takes the place of the general one.</summary>
[Config("TormelDailyRace")]
public interface ITormelDailyRaceConfig : IDailyRaceConfig;
