namespace Tormel.Game.Challenges.Daily;

/// <summary>Limits of a daily challenge, for each of its blocks.</summary>
public sealed record DailyChallengeDifficulty(
    float TimePerBlockMultiplier,
    float MovesPerBlockMultiplier
);
