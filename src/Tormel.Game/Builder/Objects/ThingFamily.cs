using Tormel.Game.Builder.Evolution;
using Tormel.Game.Builder.Journal;

namespace Tormel.Game.Builder.Objects;

/// <summary>
/// Things that become one another, from the simplest to the grandest: "wood-1", "wood-2" and so on. What else is of its type
/// stands behind them on its page of the journal.
/// </summary>
public sealed record ThingFamily
{
    public required string Type { get; init; }

    /// <summary>Over its page.</summary>
    public required string Title { get; init; }

    /// <summary>The names of its things.</summary>
    public IReadOnlyList<string> Things { get; init; } = [];

    /// <summary>Of its first thing. Each later one is a level higher.</summary>
    public int Level { get; init; } = 1;

    /// <summary>So many of a kind become the next.</summary>
    public int Stack { get; init; } = 3;

    /// <summary>What a full stack of its last thing becomes. Only materials go on so, and only they may leave a copy.</summary>
    public string Becomes { get; init; } = "";

    /// <summary>They earn coins: nobody throws them away.</summary>
    public bool AreHouses { get; init; }

    string IdOf(int index) => $"{Type}-{index + 1}";

    public IEnumerable<BoardObjectConfig> Objects(IReadOnlyList<EvolutionRewardConfig> rewards) =>
        Things.Select(
            (name, i) =>
                new BoardObjectConfig
                {
                    Id = IdOf(i),
                    Name = name,
                    Type = Type,
                    Level = Level + i,
                    DiscoveryReward = RewardOf(rewards, i).DiscoveryReward,
                    IsDraggable = true,
                    CanDelete = !AreHouses,
                    ActivationAudio = AreHouses ? Sound.None : Sound.BuilderStack,
                    DeletionAudio = AreHouses ? Sound.None : Sound.BuilderRemove,
                }
        );

    public IEnumerable<MergeConfig> Merges(IReadOnlyList<EvolutionRewardConfig> rewards)
    {
        var isMaterial = Becomes.Length > 0;
        for (var i = 0; i < (isMaterial ? Things.Count : Things.Count - 1); i++)
            yield return new(
                IdOf(i),
                Stack,
                i + 1 < Things.Count ? IdOf(i + 1) : Becomes,
                isMaterial ? RewardOf(rewards, i + 1).CopyPrice : null
            );
    }

    public DisplayedMergeChainConfig Page(IEnumerable<BoardObjectConfig> others) =>
        new(
            Title,
            Type,
            [
                .. Things.Select((_, i) => IdOf(i)),
                .. others.Where(thing => thing.Type == Type).Select(static thing => thing.Id),
            ]
        );

    EvolutionRewardConfig RewardOf(IReadOnlyList<EvolutionRewardConfig> rewards, int index) =>
        rewards.First(reward => reward.Level == Level + index);
}
