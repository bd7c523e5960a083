using Tormel.Game.Blocks.Levels;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Blocks.Skins;

namespace Tormel.Game.Features.SpecialBlocks.TrappedCharacters;

/// <summary>Who is free already, and which levels have a cage.</summary>
public static class TrappedCharactersService
{
    static readonly PerName<bool> unlocked = new("TrappedCharacterUnlocked_");

    /// <summary>The last level, counted from 0, on which somebody was freed: it and those before it have no cage any more.</summary>
    static readonly Saved<int> lastFreedLevel = new("LastFreedCharacterLevel", 0);

    static ITrappedCharactersConfig Config => Configs.TrappedCharacters;

    public static bool IsEnabled => Config.Enabled && !ProgressiveService.IsProgressiveEnabled;

    public static bool IsFeatureUnlocked => IsEnabled && Unlocks.Reached(Config.InitialLevel);

    public static IReadOnlyList<TrappedCharacterData> Characters => Config.CharacterList;

    public static int GetUnlockedCharactersCount() =>
        Characters.Count(static friend => IsCharacterUnlocked(friend.Id));

    public static bool IsCharacterUnlocked(string id) => unlocked[id];

    /// <param name="level">Counted from 0.</param>
    public static bool IsActiveForLevel(int level)
    {
        var sinceRepeat = level + 1 - Config.InitialRepeatLevel;
        return level + 1 == Config.InitialLevel
            || sinceRepeat == 0
            || sinceRepeat > 0
                && Config.RepeatLevelInterval > 0
                && sinceRepeat % Config.RepeatLevelInterval == 0;
    }

    internal static bool CanMeetOn(int level) =>
        IsEnabled
        && IsActiveForLevel(level)
        && lastFreedLevel.Value < level
        && GetUnlockedCharactersCount() < Characters.Count;

    /// <summary>The blocks that hold the cage: all that touch one of its sides, with whatever part of them.</summary>
    internal static GameEntity[] FindAround(GameEntity cage) =>
        [
            .. BlockService
                .Directions.Select(side =>
                    BlockService.FindEntityAtPosition(
                        BlockService.BlockGroup,
                        cage.orientation.Position + side
                    )
                )
                .OfType<GameEntity>()
                .Distinct(),
        ];

    /// <summary>Somebody who still waits to be freed.</summary>
    internal static TrappedCharacterData? GetRandomLockedCharacterData() =>
        Waiting is { Length: > 0 } waiting ? RandomService.Game.Element(waiting) : null;

    static TrappedCharacterData[] Waiting =>
        [.. Characters.Where(static friend => !IsCharacterUnlocked(friend.Id))];

    internal static void Free(TrappedCharacterData friend, int level)
    {
        unlocked[friend.Id] = true;
        lastFreedLevel.Value = level;
    }

    internal static void FreeAllButOne()
    {
        foreach (var friend in Waiting.SkipLast(1))
            unlocked[friend.Id] = true;
    }

    public static void ShowTrappedCharactersScreen()
    {
        if (!ModalService.Instance.HasScreen<TrappedCharactersScreenView>())
            Contexts.sharedInstance.game.Open<TrappedCharactersScreenView>();
    }
}
