namespace Tormel.Game.Features.Challenges.Daily;

/// <summary>Limits of a daily challenge, for each of its blocks.</summary>
public sealed record DailyChallengeDifficulty(
    float TimePerBlockMultiplier,
    float MovesPerBlockMultiplier
)
{
    public int MovesFor(int blocks) => (int)(MovesPerBlockMultiplier * blocks);

    public int SecondsFor(int blocks) => (int)(TimePerBlockMultiplier * blocks);
}
